/*
 * Shows a hero's story as one tall text that is shifted by whole pages, and can curl a snapshot of
 * the screen away. Create stores the hero, and ShowView fills the widgets, measures the text and
 * ends in Turn, which the two buttons use as well. SuperAwake has to come before that, since Turn
 * needs the touch areas it fetches.
 */
#include "client/collection/HeroJuQingPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/effects/PageCurl.h"
#include "engine/draw/Snapshot.h"
#include "engine/ui/TouchArea.h"

#include <cmath>
#include <numbers>

namespace {
constexpr int PageHeight = 756;
constexpr float CurlSeconds = 0.7f;
constexpr float FlatCone = std::numbers::pi_v<float> / 2, TightestCone = 0.3f;  // radians
constexpr float OffScreenAngle = 100;                                           // the spine is the screen's left edge
}

void HeroJuQingPanel::SuperAwake() {
    boxUp = btnUp->Get<TouchArea>();
    boxDown = btnDown->Get<TouchArea>();
    OnClick(Bind(this, &HeroJuQingPanel::BtnClick), btnUp, btnDown);
}

void HeroJuQingPanel::Create(Ref<StaticHeroVo> hero) {
    nowHero = hero;
    ShowView();
}

void HeroJuQingPanel::ShowView() {
    if (!nowHero) return;
    imgHead->SetPicture(HeroLook::Portrait(nowHero, 0));
    txtName->SetText(nowHero->heroName);
    txtJuQing->SetText(nowHero->juqing);
    // Rounds up, so a started page counts: a height of 1600 gives 2355 / 756 = 3 pages, and 756
    // gives exactly 1.
    allPage = (txtJuQing->Height() + PageHeight - 1) / PageHeight;
    Turn(0);
}

void HeroJuQingPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnUp && nowPage < allPage - 1) Turn(1);
    else if (clicked == btnDown && nowPage > 0) Turn(-1);
}

void HeroJuQingPanel::Turn(int step) {
    nowPage += step;
    Ref<Node> text = txtJuQing->GetNode();
    text->Position(text->Position() + Vector3(0, static_cast<float>(step * PageHeight)));
    WidgetTool::SetUsable(boxUp, nowPage == 0 || nowPage < allPage - 1);
    WidgetTool::SetUsable(boxDown, nowPage > 0);
    txtPage->SetText(std::to_string(nowPage + 1));
}

Task HeroJuQingPanel::ScreenShoot() {
    // The snapshot waits until the frame is drawn, or it could catch an unfinished picture.
    co_await EndOfFrame();
    Ref<Picture> page = TakeSnapshot(rect);
    pageCurl->GetNode()->Active(true);
    pageCurl->Create(page);
    for (float share = 0; share < 1; share += Clock::Delta() / CurlSeconds) {
        // The sine closes the cone fast at first and then slowly, while the square lets the turn
        // start slowly. Halfway, theta is about 0.67 and rho is 25.
        pageCurl->theta = std::lerp(FlatCone, TightestCone, std::sin(share * FlatCone));
        pageCurl->rho = OffScreenAngle * share * share;
        co_await NextFrame();
    }
    pageCurl->GetNode()->Active(false);
}
