#include "client/collection/HeroJuQingPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"
#include "client/ui/effects/PageCurl.h"
#include "engine/draw/Screen.h"
#include "engine/ui/TouchArea.h"

#include <cmath>
#include <numbers>

namespace {
constexpr int PageHeight = 756;
constexpr float CurlSeconds = 0.7f;
constexpr float FlatCone = std::numbers::pi_v<float> / 2, TightestCone = 0.3f;  // radians
constexpr float OffScreenAngle = 100;  // the spine is the screen's left edge

void Enable(const Ref<TouchArea>& button, bool enabled) {
    AITool::SetImgGrey(button->GetNode(), !enabled);
    button->Enabled(enabled);
}

/// A picture as large as the designed screen, with a part of `screen` in its lower left corner.
Ref<Picture> CutOut(const Picture& screen, const Region& part) {
    constexpr int Width = Screen::DesignWidth, Height = Screen::DesignHeight, Channels = 4;
    int left = std::max(Number::ToInt(part.x), 0), bottom = std::max(Number::ToInt(part.y), 0);
    int columns = std::min({Number::ToInt(part.width), screen.Width() - left, Width});
    int rows = std::min({Number::ToInt(part.height), screen.Height() - bottom, Height});
    std::string pixels(Width * Height * Channels, '\0');
    for (int y = 0; y < rows; ++y)
        for (int x = 0; x < columns; ++x) {
            Color color = screen.At(left + x, screen.Height() - 1 - bottom - y);
            char* pixel = &pixels[((Height - 1 - y) * Width + x) * Channels];
            for (float channel : {color.r, color.g, color.b, color.a})
                *pixel++ = static_cast<char>(Number::ToInt(channel * 255 + 0.5f));
        }
    return Picture::FromPixels(Width, Height, pixels, "story page");
}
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
    allPage = (txtJuQing->Height() + PageHeight - 1) / PageHeight;
    Enable(boxDown, nowPage > 0);
    txtPage->SetText(std::to_string(nowPage + 1));
}

void HeroJuQingPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnUp && nowPage < allPage - 1) Turn(1);
    else if (clicked == btnDown && nowPage > 0) Turn(-1);
}

void HeroJuQingPanel::Turn(int step) {
    nowPage += step;
    Vector3 place = txtJuQing->GetNode()->Position();
    place.y += static_cast<float>(step * PageHeight);
    txtJuQing->GetNode()->Position(place);
    Enable(boxUp, nowPage < allPage - 1);
    Enable(boxDown, nowPage > 0);
    txtPage->SetText(std::to_string(nowPage + 1));
}

Task HeroJuQingPanel::ScreenShoot() {
    co_await EndOfFrame();
    Ref<Picture> screen = Screen::Capture();
    if (!screen) co_return;
    pageCurl->GetNode()->Active(true);
    pageCurl->Create(CutOut(*screen, rect));
    for (float share = 0; share < 1; share += Clock::Delta() / CurlSeconds) {
        pageCurl->theta = std::lerp(FlatCone, TightestCone, std::sin(share * FlatCone));
        pageCurl->rho = OffScreenAngle * share * share;
        co_await NextFrame();
    }
    pageCurl->GetNode()->Active(false);
}
