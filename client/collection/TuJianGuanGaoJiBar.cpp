/*
 * Keeps one row of a scrolling list in step with an advanced hall. The list hands Create a static
 * row, each RESPONSE_HERO_TUJIAN repeats the check behind the mark, and a tap passes the same row
 * on to the hall's panel.
 */
#include "client/collection/TuJianGuanGaoJiBar.h"

#include "client/collection/Halls.h"
#include "client/collection/TuJianGuanGaoJiPanel.h"
#include "client/config/StaticHeroTuJianPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

void TuJianGuanGaoJiBar::OnStart() {
    EndlessScrollerBar::OnStart();
    listening.Add(Opcodes::RESPONSE_HERO_TUJIAN, Bind(this, &TuJianGuanGaoJiBar::UpdateRedpoint));
    UpdateRedpoint({});
}

void TuJianGuanGaoJiBar::Create(Value row) {
    staticVo = row.As<StaticHeroTuJianVo>();
    imgBg->SetPicture(ResourceManager::instance->GetPicRes("tujianguan/" + staticVo->icon));
    txtGuanName->SetText(staticVo->tujianname);
    UpdateRedpoint({});
}

void TuJianGuanGaoJiBar::UpdateRedpoint(Value) {
    // The call from OnStart and the listener may both come before Create has supplied a row.
    if (!staticVo) return;
    heroTuJianVo = Data().heroTuJianGuanModel->GetHeroTuJian(staticVo->id);
    pt->Active(Halls::CanFillASeat(staticVo, heroTuJianVo));
}

void TuJianGuanGaoJiBar::BtnClick(Ref<Node>) {
    if (auto panel = Panels().Open<TuJianGuanGaoJiPanel>()) panel->Create(staticVo);
}
