/*
 * Shows both sides of a plane war challenge and the player's picker for it. Slots draw their
 * heroes at the common level and remember the template, from which a tap builds the details panel.
 * Drags that really move a hero are framed by a start and an end event, with the base's
 * `BuZhenMove` posted between them.
 */
#include "client/arena/formation/WeiMianZhanTiaoZhanCell.h"

#include "client/arena/formation/FillCells.h"
#include "client/arena/formation/WarTeams.h"
#include "client/arena/wars/WarLook.h"
#include "client/config/StaticEnemyPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"
#include "client/pve/moni/HeroDetailsPanel.h"

void WeiMianZhanTiaoZhanCellIcon::Show() {
    // Cleared for an empty slot, so that a tap there doesn't tell about the hero who stood in it
    // before.
    staticHeroVo = nowHero ? nowHero->GetTemplate() : nullptr;
    WarSlotIcon::Show();
    ShowEqualised();
}

// Only -1 is refused, so a hero with `index` 0 may move here, unlike in the base.
bool WeiMianZhanTiaoZhanCellIcon::MayMove() { return nowHero && nowHero->index != OpponentIndex; }

int WeiMianZhanTiaoZhanCellIcon::Lift() { return 50; }

void WeiMianZhanTiaoZhanCellIcon::OnDragStart() {
    WarSlotIcon::OnDragStart();
    if (ifMv) Events().CallEvent(GameEventTypeDefine::WeiMianZhanTiaoZhanCellIconDragStart, this);
}

void WeiMianZhanTiaoZhanCellIcon::OnDragRelease() {
    // Has to be tested before the base's release, which clears `ifMv`. A drag that moved nothing
    // posts neither `BuZhenMove` nor an end event.
    if (!ifMv) return DragItem::OnDragRelease();
    WarSlotIcon::OnDragRelease();
    Events().CallEvent(GameEventTypeDefine::WeiMianZhanTiaoZhanCellIconDragEnd, this);
}

void WeiMianZhanTiaoZhanCellIcon::Tapped() {
    if (!staticHeroVo) return;
    // The details panel is given an enemy record, so one is filled from the template: awakened and
    // at the common level, whatever the hero's own state is.
    Ref<StaticEnemyVo> enemy = New<StaticEnemyVo>();
    enemy->heroId = staticHeroVo->templeteId;
    enemy->ifJueXing = true;
    enemy->level = WarLook::EqualLevel;
    enemy->heroName = staticHeroVo->heroName;
    if (auto details = Panels().Open<HeroDetailsPanel>()) details->Create(enemy, false);
}

void WeiMianZhanTiaoZhanCell::Create(Ref<HeroVo> vo) {
    // A null hero gives team 0 and thus an empty label, which also wipes the text of a reused
    // cell.
    int team = WarTeams::PlaneWar()->TeamOf(vo);
    LabelshangZhen->SetText(team != 0 ? Tr("dishiwupi0135", team) : "");
    WarHeroCell::Create(vo);
}

void WeiMianZhanTiaoZhanCell::Show() {
    WarHeroCell::Show();
    Ref<StaticHeroVo> row = Row();
    HeroIcon->Active(static_cast<bool>(nowHero));
    colorBg->GetNode()->Active(row && !HoldsMaterial());
    // Without a row there is no colour to read; the background was already hidden above.
    if (!row) return;
    colorBg->SpriteName(AITool::GetColorBg(row->color));
    txtLevel->SetText(HeroLook::LevelText(WarLook::EqualLevel));
}

void WeiMianZhanTiaoZhanHeroBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    FillCells(data, cell1, cell2, cell3, cell4, cell5);
}
