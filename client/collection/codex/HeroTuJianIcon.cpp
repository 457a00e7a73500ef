/*
 * Draws one codex hero, bright or grey by whether the player has him. Create keeps the hero and
 * draws him, and each hero report draws him again, so a newly won hero lights up while the codex
 * stays open.
 */
#include "client/collection/codex/HeroTuJianIcon.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/WidgetTool.h"

void HeroTuJianIcon::OnStart() {
    OnClick(Bind(this, &HeroTuJianIcon::BtnClick), GetNode());
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &HeroTuJianIcon::Show));
}

void HeroTuJianIcon::Create(Ref<StaticHeroVo> hero) {
    staticHero = hero;
    Show({});
}

void HeroTuJianIcon::Show(Value) {
    // The listener does not depend on Create, so a report may find no hero here yet.
    if (!staticHero) return;
    bool owned = Data().heroModel->HaveHero(staticHero->templeteId);
    icon->SetPicture(HeroLook::Portrait(staticHero, 0));
    colorBg->SpriteName(AITool::GetColorBg(staticHero->color));
    WidgetTool::Light(icon, owned);
    WidgetTool::Light(colorBg, owned);
}

void HeroTuJianIcon::BtnClick(Ref<Node>) { Shortcuts::OpenHero(staticHero); }
