/*
 * Draws a hero's icon from either a full record or a summary. Both entry points store their record
 * and go through Show, which writes the numbers first and then the parts that depend on the hero's
 * table row. Whenever both records are set the summary wins, so a full record given later does not
 * show until the summary is cleared.
 */
#include "client/hero/widgets/HeroIcon.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/model/SimpleHeroVo.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "engine/ui/TouchArea.h"

/// An icon that starts out hidden may have been filled and wired before this runs.
void HeroIcon::OnCreate() {
    // A listener that is already there belongs to whoever wired the icon earlier, and must not be
    // replaced.
    if (GetNode()->Get<TouchArea>() && !GetNode()->Get<Listener>()) OnClick(Bind(this, &HeroIcon::BtnClick), GetNode());
    // Hiding the parts without this check would wipe an icon that was filled before.
    if (!heroVo && !simpleVo) HideParts();
}

void HeroIcon::BtnClick(Ref<Node>) {}

void HeroIcon::CreateHeroVo(Ref<HeroVo> hero) {
    heroVo = hero;
    Show();
}

void HeroIcon::CreateRankIcon(Ref<SimpleHeroVo> summary) {
    simpleVo = summary;
    GetNode()->Active(static_cast<bool>(summary));
    // Without a summary the method does not fall back on a full record: it blanks the portrait and
    // hides the parts.
    if (summary) return Show();
    icon->SetPicture(WidgetTool::Blank());
    HideParts();
}

void HeroIcon::Show() {
    if (!heroVo && !simpleVo) {
        HideParts();
        // HideParts keeps the frame, so the empty icon has to hide it here.
        iconBg->GetNode()->Active(false);
        return;
    }
    ShowNumbers();
    ShowTemplate();
}

void HeroIcon::ShowNumbers() {
    HeroLook::ShowStars(xxs, simpleVo ? simpleVo->star : heroVo->star);
    // The level is shown for a full record only.
    txtLevel->GetNode()->Active(!simpleVo);
    if (!simpleVo) txtLevel->SetText(HeroLook::LevelText(heroVo->level));
    if (!txtJie) return;
    txtJie->GetNode()->Active(true);
    txtJie->SetText(HeroLook::GradeText(simpleVo ? simpleVo->pinjie : heroVo->pinjie));
}

void HeroIcon::ShowTemplate() {
    staticHero = Tables().staticHeroPool->GetStaticDataVo(simpleVo ? simpleVo->templateId : heroVo->templateId);
    icon->GetNode()->Active(static_cast<bool>(staticHero));
    imgColor->GetNode()->Active(staticHero && staticHero->templeteId != HeroDefine::MainRole);
    // Without a table row the portrait and the badge are already hidden, and the remaining parts
    // keep their state.
    if (!staticHero) return;
    // For a summary the skin id is 0, which gives the template's own portrait.
    icon->SetPicture(HeroLook::Portrait(staticHero, simpleVo ? 0 : heroVo->pifuId));
    HeroLook::ShowQuality(imgColor, staticHero->color);
    iconBg->GetNode()->Active(true);
    iconBg->SpriteName(AITool::GetColorBg(staticHero->color));
    if (!imgType) return;
    imgType->GetNode()->Active(true);
    imgType->SpriteName(AITool::GetHeroTypeIcon(staticHero->type));
    imgType->MakePixelPerfect();
}

void HeroIcon::HideInfo() {
    HeroLook::ShowStars(xxs, 0);
    txtLevel->GetNode()->Active(false);
    if (txtJie) txtJie->GetNode()->Active(false);
}

/// All but the frame.
void HeroIcon::HideParts() {
    HideInfo();
    imgColor->GetNode()->Active(false);
    icon->GetNode()->Active(false);
    if (imgType) imgType->GetNode()->Active(false);
}
