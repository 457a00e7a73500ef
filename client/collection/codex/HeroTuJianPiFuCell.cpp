/*
 * Draws one hero of the skin list and opens his skins on a tap. Create keeps the hero for the
 * later tap, and HasSkins decides both the grey look and whether the tap opens HeroSkinPanel or
 * only shows a tip.
 */
#include "client/collection/codex/HeroTuJianPiFuCell.h"

#include "client/collection/skins/HeroSkinPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

void HeroTuJianPiFuCell::OnStart() { OnClick(Bind(this, &HeroTuJianPiFuCell::BtnClick), GetNode()); }

void HeroTuJianPiFuCell::Create(Ref<StaticHeroVo> hero) {
    staticHeroVo = hero;
    // A row that is not full passes no hero for its last cells.
    GetNode()->Active(static_cast<bool>(hero));
    if (!hero) return;
    HeroLook::ShowQuality(imgColor, hero->color);
    imgColor->GetNode()->Active(hero->templeteId != HeroDefine::MainRole);
    colorBg->SpriteName(AITool::GetColorBg(hero->color));
    icon->SetPicture(HeroLook::Portrait(hero, 0));
    WidgetTool::Light(icon, HasSkins());
    txtName->SetText(hero->heroName);
}

bool HeroTuJianPiFuCell::HasSkins() {
    return !Tables().staticPiFuPool->GetStaticDataVoArr(staticHeroVo->templeteId)->IsEmpty();
}

void HeroTuJianPiFuCell::BtnClick(Ref<Node>) {
    if (!HasSkins()) return Tip(Tr("diqipi0150"));
    RefList<HeroVo> owned = Data().heroModel->GetHeroByTemplateId(staticHeroVo->templeteId);
    // The skin panel needs a HeroVo even for a hero the player lacks, so a blank one stands in and
    // gets its template id below.
    Ref<HeroVo> hero = owned->IsEmpty() ? New<HeroVo>() : owned->First();
    hero->templateId = staticHeroVo->templeteId;
    if (auto panel = Panels().Open<HeroSkinPanel>()) panel->Create(hero);
}
