#include "client/login/settings/HeadSelectPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/HeroDefine.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/PiFuModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

void HeadIconCell::OnStart() { OnClick(Bind(this, &HeadIconCell::BtnClick), GetNode()); }

void HeadIconCell::Create(Ref<StaticHeroVo> hero) {
    heroVo = hero;
    Show();
}

void HeadIconCell::Show() {
    GetNode()->Active(heroVo != nullptr);
    if (!heroVo) return;
    Ref<StaticPiFuVo> skin = Tables().staticPiFuPool->GetStaticDataVoByTemplateId(heroVo->templeteId);
    haveHero =
        skin ? Data().pifuModel->OwnedPiFu(skin->heroId, skin->pifuId) : Data().heroModel->HaveHero(heroVo->templeteId);
    imgIcon->SetPicture(ResourceManager::instance->GetHeroIcon(skin ? skin->icon : heroVo->icon));
    WidgetTool::Light(imgIcon, haveHero);
}

void HeadIconCell::BtnClick(Ref<Node>) {
    if (!haveHero) return;
    Send<ChangeHeadPacket>(heroVo->templeteId);
    Panels().Destroy(PANEL_ID::HeadSelectPanel);
}

void HeadIconBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    vos = NewList();
    for (int place = 0; place < InRow; ++place)
        if (Ref<StaticHeroVo> hero = GridRows::At(data, place).As<StaticHeroVo>()) vos->Add(hero);
    for (int i = 0; i < cells->Count(); ++i) cells->At(i)->Create(i < vos->Count() ? vos->At(i) : nullptr);
}

void HeadSelectPanel::OnStart() {
    constexpr int OtherMainHero = 80000002;
    Ref<StaticHeroPool> heroes = Tables().staticHeroPool;
    RefList<StaticHeroVo> heads = NewList();
    for (const Ref<StaticHeroVo>& hero : *heroes->GetAllHero())
        if (hero->templeteId == HeroDefine::MainRole || (hero->templeteId != OtherMainHero && hero->tjg != 0))
            heads->Add(hero);
    for (const Ref<StaticPiFuVo>& skin : *Tables().staticPiFuPool->datapool)
        if (Ref<StaticHeroVo> hero = heroes->GetStaticDataVo(skin->templateId)) heads->Add(hero);
    myscroller->Remove();
    GridRows::Add(myscroller, "UI/SetPanel/HeadIconBar", heads, HeadIconBar::InRow, 0);
    myscroller->Init();
}
