/*
 * Shows what a hundredfold appraisal brought: the new pieces in sorted rows, and the essence
 * gained from smelting. It opens in a waiting state and plays its tween once a response arrives,
 * whichever comes first; a refusal closes it instead. While it is open, RongLianEquip::ShowEquip
 * is off. Remove turns that on again and repeats the last bag update for the other listeners.
 */
#include "client/equip/forge/JianDingResultPanel.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/equip/EquipRules.h"
#include "client/equip/forge/Appraisal.h"
#include "client/equip/forge/RongLianEquip.h"
#include "client/equip/wearing/BagOrder.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/Refusal.h"
#include "client/ui/rewards/BattleResultBar.h"
#include "client/ui/tweens/TweenController.h"

#include <tuple>

namespace {
constexpr int RowHeight = 105, FrameHeight = 115;
constexpr int MostAppraisals = 100;

RefList<List<std::string>> RewardRowsOf(const RefList<EquipVo>& pieces) {
    RefList<List<std::string>> rows = NewList();
    for (const Ref<EquipVo>& piece : *pieces) {
        // A new row starts when there is none or the last is full. Were InRow 5, seven pieces
        // would give two rows, the second filled up with three empty strings.
        if (rows->IsEmpty() || rows->Last()->Count() == BattleResultBar::InRow) rows->Add(New<List<std::string>>());
        rows->Last()->Add("6|" + Number::ToText(piece->equipTemlateId) + "|1");
    }
    if (!rows->IsEmpty()) rows->Last()->Resize(BattleResultBar::InRow);
    return rows;
}
}

void JianDingResultPanel::SuperAwake() {
    // The essence at opening is the base from which ShowRongLian works out the gain, so it is read
    // before any response is handled.
    lastRongLianZhi = Data().roleVo->ronglian;
    listening.Add(GameEventTypeDefine::EquipPackageUpdate, Bind(this, &JianDingResultPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &JianDingResultPanel::ShowRongLian));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &JianDingResultPanel::OnResult));
    tc->ResetToBeginning();
    RongLianEquip::ShowEquip = false;
}

void JianDingResultPanel::Remove() {
    // Listening has to end first, or the update sent below would come back to ShowView of this
    // panel.
    listening.RemoveAll();
    RongLianEquip::ShowEquip = true;
    if (!sendResult.IsNone() && EventCenter::instance)
        Events().CallEvent(GameEventTypeDefine::EquipPackageUpdate, sendResult);
}

void JianDingResultPanel::OnResult(Value) {
    if (WasRefused(Opcodes::REQUEST_EQUIP_JIANDING)) Panels().Destroy(panelId);
    else ShowAnswered();
}

/// With or without pieces.
void JianDingResultPanel::ShowAnswered() {
    tc->PlayForward();
    btnCloseBg->Active(true);
}

void JianDingResultPanel::ShowView(Value update) {
    if (!Data().loadfinished) return;  // a relink brings the whole bag
    RefList<EquipVo> added = EquipRules::Known(BagOrder::Added(update));
    // An update without new pieces changes nothing here, and the panel goes on waiting.
    if (added->IsEmpty()) return;
    ShowAnswered();
    sendResult = update;
    added->Sort([this](const Ref<EquipVo>& a, const Ref<EquipVo>& b) { return SortEquip(a, b); });
    RefList<List<std::string>> rows = RewardRowsOf(added);
    // Two rows make 2 * 105 + 115 = 325.
    rewardGroup->Height(rows->Count() * RowHeight + FrameHeight);
    CreateBar(rows);
}

// Adds one row per frame. The rows come by value, so the coroutine holds its own reference to them
// across the waits.
Task JianDingResultPanel::CreateBar(RefList<List<std::string>> rows) {
    int layout = ++layouts;
    Tools::ClearTransFormChild(rewardGroup->GetNode());
    for (int i = 0; i < rows->Count(); ++i) {
        co_await EndOfFrame();
        // A newer call has raised layouts and cleared the group, so this older one stops before it
        // mixes its rows in.
        if (layout != layouts) co_return;
        Make<BattleResultBar>("UI/BattlePanel/ResultPanel/BattleResultBar", rewardGroup->GetNode(),
                              Vector3(0, static_cast<float>(-RowHeight * i)))
            ->Create(rows->At(i), false);
    }
}

int JianDingResultPanel::SortEquip(Ref<EquipVo> a, Ref<EquipVo> b) {
    auto worth = [](const Ref<StaticEquipVo>& row) {
        return std::tuple(row->taozhuangId != 0, row->color, row->zhuangdeng);
    };
    auto first = worth(a->GetTemplate()), second = worth(b->GetTemplate());
    // The greater tuple gives -1 and comes first: suit pieces before plain ones, then by higher
    // quality, then by higher zhuangdeng. A suit piece of quality 3 thus stands before a plain one
    // of quality 6.
    return (first < second) - (first > second);
}

/// The server does not say how often it appraised; it does so as often as the essence allowed.
void JianDingResultPanel::ShowRongLian(Value) {
    ShowAnswered();
    int price = Appraisal::Price();
    // A price of 0, at a level that the table lacks, must not reach the division. With 1050
    // essence at opening and a price of 100, ten appraisals are assumed; if 300 is left now, 10 *
    // 100 + 300 - 1050 = 250 came from smelting.
    int64_t appraisals = price == 0 ? 0 : std::min(Div(lastRongLianZhi, price), MostAppraisals);
    txtRongLian->SetText(Number::ToText(price * appraisals + Data().roleVo->ronglian - lastRongLianZhi));
}
