/*
 * Draws one place of the formation and the plate that belongs to it. A tap on a place clears it in
 * the shared draft and then announces the change by events.
 */
#include "client/expedition/team/YuanZhengBuZhenHero.h"

#include "client/battle/formation/FormationLook.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/expedition/team/ExpeditionTeam.h"
#include "client/expedition/team/YuanZhengBuZhenPanel.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"
#include "engine/ui/DragItem.h"

void YuanZhengBuZhenHero::Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row) {
    nowHero = hero;
    staticHero = row;
    lastHeroId = hero ? hero->templateId : -1;
    ClickStage({});
    Show();
}

void YuanZhengBuZhenHero::OnClick() {
    DragItem::OnClick();
    // While a hero waits for a place, the tap means that he goes here, which the panel handles;
    // clearing the place would work against it.
    if (!nowHero || YuanZhengBuZhenPanel::currentHeroVo) return;
    Data().uiData->yuanzhengBuZhenData->Set(pos, nullptr);
    Events().CallEvent(GameEventTypeDefine::ClickStage, GetNode());
    Events().CallEvent(GameEventTypeDefine::BuZhenDown, pos);
}

void YuanZhengBuZhenHeroInfo::Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row) {
    // A hero without a row counts as nobody, so the steps below can rely on both.
    nowHero = row ? hero : nullptr;
    staticHeroVo = row;
    container->Active(static_cast<bool>(nowHero));
    if (!nowHero) return;
    ShowWho();
    ShowGrowth();
    ShowAssistsAndLife(hero, groupZhuZhan, imgZhuZhan, imgHp, 12.1f, -28.8f);
}

void YuanZhengBuZhenHeroInfo::ShowAssistsAndLife(Ref<HeroVo> hero, Ref<Node> group, RefList<Sprite> hearts,
                                                 Ref<Sprite> life, float gap, float plainY) {
    constexpr int LastRebirthWithoutAssists = 5;
    FormationLook::ShowAssists(group, hearts, hero->templateId);
    // This can only hide what `ShowAssists` has set up: at rebirth 5 the hearts are hidden, at 6
    // its result stands.
    if (Data().zhuanShenModel->zhuanshen <= LastRebirthWithoutAssists) group->Active(false);
    life->FillAmount(HeroLook::Share(ExpeditionTeam::Life(hero->index), ExpeditionTeam::FullLife));
    // Has to come after the group is shown or hidden. With gap 12.1, a visible group at y -10 puts
    // the bar at -22.1.
    life->GetNode()->Position({life->GetNode()->Position().x, group->Active() ? group->Position().y - gap : plainY});
}
