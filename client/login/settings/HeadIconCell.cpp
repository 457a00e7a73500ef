#include "client/login/settings/HeadIconCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/GameMain.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/PiFuModel.h"
#include "client/net/RolePackets.h"
#include "client/ui/UIManager.h"

void HeadIconCell::OnStart() { Listener::Of(GetNode())->onClick = Bind(this, &HeadIconCell::BtnClick); }

void HeadIconCell::Create(Ref<StaticHeroVo> hero) {
    heroVo = hero;
    Show();
}

void HeadIconCell::Show() {
    GetNode()->Active(heroVo != nullptr);
    if (!heroVo) return;
    Ref<StaticPiFuVo> skin = StaticDataPool::instance->staticPiFuPool->GetStaticDataVoByTemplateId(heroVo->templeteId);
    haveHero = skin ? DataPool::instance->pifuModel->OwnedPiFu(skin->heroId, skin->pifuId)
                    : DataPool::instance->heroModel->HaveHero(heroVo->templeteId);
    imgIcon->SetPicture(ResourceManager::instance->GetHeroIcon(skin ? skin->icon : heroVo->icon));
    imgIcon->Tint(haveHero ? Color::White() : Color::Black());
}

void HeadIconCell::BtnClick(Ref<Node>) {
    if (!haveHero) return;
    Ref<ChangeHeadPacket> pkt = New<ChangeHeadPacket>();
    pkt->templateId = heroVo->templeteId;
    GameMain::Send(pkt);
    UIManager::instance->Destroy(PANEL_ID::HeadSelectPanel);
}
