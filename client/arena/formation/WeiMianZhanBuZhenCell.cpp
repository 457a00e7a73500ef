/*
 * Shows the plane war's own teams and the picker that fills them, with heroes at the war's common
 * level instead of their own. A tap on a slot posts the slot and, outside the finals, creates the
 * picker; a tap on a picker cell offers its hero to the `PlaneWar` teams.
 */
#include "client/arena/formation/WeiMianZhanBuZhenCell.h"

#include "client/arena/formation/FillCells.h"
#include "client/arena/formation/WarTeams.h"
#include "client/arena/wars/WarLook.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/planewar/teams/WeiMianZhanBuZhenPanel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void WeiMianZhanBuZhenCellIcon::Create(int pos, int index, Ref<HeroVo> heroVo, bool isFinal) {
    this->isFinal = isFinal;
    // The base ends in the virtual `Show`, so the slot is redrawn by the override below.
    WarSlotIcon::Create(pos, index, heroVo);
}

void WeiMianZhanBuZhenCellIcon::Show() {
    WarSlotIcon::Show();
    // Must follow the base, which draws the hero as he is; this overwrites portrait and level.
    ShowEqualised();
}

bool WeiMianZhanBuZhenCellIcon::Locked() {
    // All three conditions must hold. After signing up, a slot opens again while `ifModify` is
    // set, and in the finals it is never locked.
    return Data().weiMianZhanModel->data->baoming && !WeiMianZhanBuZhenPanel::ifModify && !isFinal;
}

// Wider than the base, which refuses a hero whose `index` is 0.
bool WeiMianZhanBuZhenCellIcon::MayMove() { return static_cast<bool>(nowHero); }

void WeiMianZhanBuZhenCellIcon::Tapped() {
    Events().CallEvent(GameEventTypeDefine::WeiMianZhanBuZhenCellIcon, this);
    if (!isFinal) Panels().Create(PANEL_ID::WeiMianZhanHeroSelectPanel);
}

void WeiMianZhanBuZhenCell::Show() {
    WarHeroCell::Show();
    HeroIcon->Active(static_cast<bool>(nowHero));
    if (nowHero) txtLevel->SetText(HeroLook::LevelText(WarLook::EqualLevel));
    // Either button may be missing from the layout, hence the null test.
    for (const Ref<Node>& button : {btnShangZhen, btnPeiYang})
        if (button) button->Active(false);
}

void WeiMianZhanBuZhenCell::BtnClick(Ref<Node>) { OfferUnlessPlaced(WarTeams::PlaneWar(), "dishiwupi0124"); }

void WeiMianZhanBuZhenHeroBar::Create(Value data) {
    SelfScrollBar::Create(data);
    FillCells(data, cell1, cell2, cell3, cell4, cell5);
}
