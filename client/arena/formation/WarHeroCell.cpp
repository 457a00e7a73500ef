/*
 * Draws one hero of a formation list and offers it by event when tapped. `Create` keeps the hero
 * and redraws through `Show`; a tap runs through `BtnClick` to `Offer`. A cell without a hero is
 * drawn blank and offers nothing.
 */
#include "client/arena/formation/WarHeroCell.h"

#include "client/arena/formation/WarTeams.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

void WarHeroCell::OnStart() { OnClick(Bind(this, &WarHeroCell::BtnClick), GetNode()); }

void WarHeroCell::Create(Ref<HeroVo> vo) {
    nowHero = vo;
    Show();
}

Ref<StaticHeroVo> WarHeroCell::Row() { return nowHero ? nowHero->GetTemplate() : nullptr; }

bool WarHeroCell::HoldsMaterial() { return nowHero && nowHero->templateId == HeroDefine::Material; }

void WarHeroCell::Show() {
    Ref<StaticHeroVo> row = Row();
    // Material keeps its portrait and stars but shows no level, grade or quality.
    bool graded = row && !HoldsMaterial();
    HeroLook::ShowStars(xxs, row ? nowHero->star : 0);
    icon->SetPicture(row ? HeroLook::Portrait(row, 0) : WidgetTool::Blank());
    txtLevel->SetText(row ? HeroLook::LevelText(nowHero->level) : "");
    txtLevel->GetNode()->Active(graded);
    txtJie->GetNode()->Active(graded);
    if (colorImage) colorImage->GetNode()->Active(graded);
    if (bgImage) bgImage->SpriteName(row ? AITool::GetColorBg(row->color) : "");
    // The lines above also run without a hero, to wipe what the cell showed before; those below
    // need one.
    if (!row) return;
    txtJie->SetText(HeroLook::GradeText(nowHero->pinjie));
    if (colorImage) HeroLook::ShowQuality(colorImage, row->color);
}

void WarHeroCell::BtnClick(Ref<Node>) { Offer(); }

void WarHeroCell::Offer() {
    if (nowHero) Events().CallEvent(GameEventTypeDefine::BuZhenShangZhen, nowHero);
}

void WarHeroCell::OfferUnlessPlaced(Ref<WarTeams> teams, std::string refusal) {
    // Compares templates, so a second copy of a placed hero is refused too.
    if (nowHero && teams->HasTemplate(nowHero->templateId)) Tip(Tr(refusal));
    else Offer();
}
