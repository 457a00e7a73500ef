/*
 * Lists the bag's pieces for one slot and points an arrow at that slot. Create stores the slot and
 * the hero and draws at once; afterwards each equipment message runs ShowView again, which
 * rebuilds the rows from the current bag.
 */
#include "client/equip/cells/HeroEquipSelectPanel.h"

#include "client/core/constants/EquipDefine.h"
#include "client/core/forms/AITool.h"
#include "client/equip/cells/HeroEquipSelectBar.h"
#include "client/hero/OwnHeroes.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int MinRows = 4;

bool StandsAtTheRight(int slot) {
    return slot == EquipDefine::XIEZI || slot == EquipDefine::XIANGLIAN || slot == EquipDefine::JIEZHI ||
           slot == EquipDefine::FUSHOU;
}
}

void HeroEquipSelectPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_EQUIP, Bind(this, &HeroEquipSelectPanel::ShowView));
}

void HeroEquipSelectPanel::Create(int position, Ref<HeroVo> hero, Vector3 slotPlace) {
    pos = position;
    nowHero = hero;
    imgArrow->WorldPosition(slotPlace);
    if (pos >= EquipDefine::TOUKUI && pos <= EquipDefine::FUSHOU)
        imgArrow->Scale({StandsAtTheRight(pos) ? -1.0f : 1.0f, 1, 1});
    ShowView({});
}

void HeroEquipSelectPanel::ShowView(Value) {
    // Resolved again at each refresh, because the rows carry this hero on to the cards they open.
    nowHero = OwnHeroes::Current(nowHero);
    RefList<EquipVo> pieces = Data().equipModel->GetEquipByPos(pos);
    pieces->Sort(AITool::SortEquip);
    constexpr int columns = HeroEquipSelectBar::Columns;
    // One row more than needed, and at least four: 2 needed rows give 4, 5 give 6.
    int rows = std::max(MinRows, GridRows::Needed(pieces->Count(), columns) + 1);

    ListTool::Refill(scroller, [&] {
        GridRows::Add(scroller, "UI/HeroPanel/Equip/HeroEquipSelectBar", pieces, columns, rows, nowHero);
    });
    if (objEmpty) objEmpty->Active(pieces->IsEmpty());
}
