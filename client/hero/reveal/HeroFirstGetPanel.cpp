/*
 * Fills the reveal of one hero and keeps it open for a minimum time. Create stores hero and
 * callback and then draws through the virtual ShowView, to which a derived panel can add. OnStart
 * starts a timer whose end sets `closeEnable`; until then BtnClick ignores the close button.
 * Destroying the panel leads to Remove, which tells the callback and the listeners of PnClose.
 */
#include "client/hero/reveal/HeroFirstGetPanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/ClassArt.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"
#include "client/shop/giftpack/GiftPacks.h"
#include "client/ui/UITool.h"

namespace {
constexpr int FigureDepth = 5;
/// Getting this hero brings the offer of a gift pack.
constexpr int GiftPackHero = 80500001, GiftPack = 166;

/// From quality A on.
constexpr const char* qualityEffects[] = {"A", "S", "SS", "SSS"};
}

void HeroFirstGetPanel::OnStart() {
    OnClick(Bind(this, &HeroFirstGetPanel::BtnClick), btnClose);
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &HeroFirstGetPanel::EnableClose), closeTime, {}, GetNode());
}

void HeroFirstGetPanel::EnableClose(Value) {
    closeEnable = true;
    if (closeHint) closeHint->Active(true);
}

void HeroFirstGetPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnClose && closeEnable) Panels().Destroy(intPanelId);
}

/// The back key comes here, and has to wait like everybody.
void HeroFirstGetPanel::ClickCloseBg(Ref<Node>) { BtnClick(btnClose); }

void HeroFirstGetPanel::Remove() {
    // The callback runs before the event. With the reveal queue behind it, the next panel may
    // already be open when listeners hear that this one closed.
    if (cb) cb(staticHeroVo);
    // The panel passes itself, so a listener can still ask it for the hero.
    Events().CallEvent(GameEventTypeDefine::PnClose, this);
    if (staticHeroVo && staticHeroVo->templeteId == GiftPackHero) GiftPacks::Start(GiftPack);
}

void HeroFirstGetPanel::Create(Ref<StaticHeroVo> hero, CallBackFunctionWithObject callback) {
    // Both fields have to be set before ShowView, which reads the hero without a check.
    staticHeroVo = hero;
    cb = callback;
    ShowView();
}

Ref<StaticHeroVo> HeroFirstGetPanel::GetHeroVo() { return staticHeroVo; }

void HeroFirstGetPanel::ShowView() {
    Tools::ClearTransFormChild(tsHero);
    HeroLook::MakeFigure(tsHero, staticHeroVo->templeteId, 0, FigureDepth)
        ->ChangeAnimate("Attack02", 1, false, nullptr);
    txtName->SetText(staticHeroVo->heroName);
    txtName->GradientTop(AITool::GetHeroNameColor(staticHeroVo->color));
    ShowQuality();
    ShowStars();
    ShowDuty();
}

void HeroFirstGetPanel::ShowQuality() {
    int color = staticHeroVo->color;
    HeroLook::ShowQuality(imgColor, color);
    HeroLook::ShowNamePlate(imgColorBg, color);
    Tools::ClearTransFormChild(trsEft0);
    // The effects form a table of four names indexed from ColorA, so A takes entry 0 and SSS the
    // last. Any other quality has no effect and must not reach the index.
    if (color < HeroDefine::ColorA || color > HeroDefine::ColorSSS) return;
    std::string effect = qualityEffects[color - HeroDefine::ColorA];
    Make("Effects/HeroHeCheng/color/" + effect, trsEft0);
}

void HeroFirstGetPanel::ShowStars() {
    RefList<Widget> shown = NewList();
    for (const Ref<Widget>& star : *stars) {
        // `shown` counts the stars lit so far: for a hero of four stars the first four of the six
        // widgets light up and the other two are hidden.
        bool earned = shown->Count() < staticHeroVo->star;
        star->GetNode()->Active(earned);
        if (earned) shown->Add(star);
    }
    // Only the lit stars are centred, so hidden ones leave no gap at the side.
    UITool::SetWidgetCenter(starContainer, shown, true, 0);
}

void HeroFirstGetPanel::ShowDuty() {
    // Line breaks in the duty text become spaces to keep it on one line.
    txtDingWei->SetText(Text::Replace(staticHeroVo->battleDuty, "\n", " "));
    if (const ClassArt* art = ClassArt::Of(staticHeroVo->type)) {
        imgDingWei->SpriteName(std::string("ty_") + art->stem);
        imgDingWeiBg->SpriteName(std::string(art->stem) + "bg");
        txtDingWei->GradientTop(art->duty);
    }
    imgDingWei->MakePixelPerfect();
}
