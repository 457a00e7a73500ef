/*
 * Shows one head and sends it to the server as the player's picture when clicked. Create may be
 * called again with another hero, or with null for an empty place. Whether the head can be chosen
 * is worked out in Show and kept in haveHero for the click.
 */
#include "client/login/settings/HeadIconCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/PiFuModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"

void HeadIconCell::OnStart() { OnClick(Bind(this, &HeadIconCell::BtnClick), GetNode()); }

void HeadIconCell::Create(Ref<StaticHeroVo> hero) {
    heroVo = hero;
    Show();
}

void HeadIconCell::Show() {
    GetNode()->Active(heroVo != nullptr);
    if (!heroVo) return;
    // A skin is listed under a template id of its own. If one is found, owning it is asked of the
    // skin model and its icon is used; otherwise the hero itself counts.
    Ref<StaticPiFuVo> skin = Tables().staticPiFuPool->GetStaticDataVoByTemplateId(heroVo->templeteId);
    haveHero =
        skin ? Data().pifuModel->OwnedPiFu(skin->heroId, skin->pifuId) : Data().heroModel->HaveHero(heroVo->templeteId);
    imgIcon->SetPicture(ResourceManager::instance->GetHeroIcon(skin ? skin->icon : heroVo->icon));
    WidgetTool::Light(imgIcon, haveHero);
}

void HeadIconCell::BtnClick(Ref<Node>) {
    if (!haveHero) return;
    Send<ChangeHeadPacket>(heroVo->templeteId);
    // The panel goes away without waiting for the reply.
    Panels().Destroy(PANEL_ID::HeadSelectPanel);
}
