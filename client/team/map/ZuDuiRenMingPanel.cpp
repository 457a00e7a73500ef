/*
 * Manages the guard of one beaten map: shows him with his bonus, lets the player pick one, or
 * withdraws him. Create must run before OnStart, which binds nothing while there is no boss.
 * Picking and withdrawing go through BossMaps, and the panel redraws when the everyday-task event
 * arrives.
 */
#include "client/team/map/ZuDuiRenMingPanel.h"

#include "client/config/StaticZuDuiBossPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/team/BossMaps.h"

void ZuDuiRenMingPanel::Create(Ref<StaticZuDuiBossVo> bossVo) {
    this->bossVo = bossVo;
    mapId = bossVo->id;
    ShowView({});
}

void ZuDuiRenMingPanel::OnStart() {
    if (!bossVo) return;
    OnClick(Bind(this, &ZuDuiRenMingPanel::BtnClick), btnAdd, heroIcon);
    listening.Add(Opcodes::RESPONSE_GROUP_EVERYDAYTASK, Bind(this, &ZuDuiRenMingPanel::ShowView));
    listening.Add(GameEventTypeDefine::NormalSelectHero, Bind(this, &ZuDuiRenMingPanel::SelectHero));
}

void ZuDuiRenMingPanel::ShowView(Value) {
    // A redraw ends the wait for a withdrawal, so the icon can be clicked again.
    withdrawing.Close();
    heroTemplateId = Data().zuDuiModel->GetMapHero(mapId);
    bool guarded = heroTemplateId > 0;
    txtAdd->SetText(BossMaps::BonusName(bossVo->att->attLogic) +
                    BossMaps::BonusText(guarded ? bossVo->att->attValue : 0));
    BossMaps::ShowTemplate(heroIcon, heroTemplateId);
    btnAdd->Active(!guarded);
}

void ZuDuiRenMingPanel::SelectHero(Value hero) { BossMaps::Station(mapId, hero.As<HeroVo>()); }

void ZuDuiRenMingPanel::BtnClick(Ref<Node> clicked) {
    // The icon is the other bound node. TryOpen lets one withdrawal through until ShowView closes
    // it, so repeated clicks don't send more.
    if (clicked == btnAdd) BossMaps::PickGuard();
    else if (withdrawing.TryOpen()) BossMaps::Withdraw(mapId);
}
