#include "client/collection/HeroJuQingPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/effects/PageCurl.h"
#include "engine/draw/Screen.h"
#include "engine/ui/TouchArea.h"

#include <cmath>
#include <numbers>

namespace {
constexpr int PageHeight = 756;
constexpr float CurlSeconds = 0.7f;
constexpr float FlatCone = std::numbers::pi_v<float> / 2, TightestCone = 0.3f;  // radians
constexpr float OffScreenAngle = 100;                                           // the spine is the screen's left edge

/// A picture as large as the designed screen, with a part of `screen` in its lower left corner. On a real
/// screen of another shape or size, the designed one lies in the middle.
Ref<Picture> CutOut(const Picture& screen, const Region& part) {
    constexpr int Width = Screen::DesignWidth, Height = Screen::DesignHeight, Channels = 4;
    float width = static_cast<float>(screen.Width()), height = static_cast<float>(screen.Height());
    float scale = std::min(width / Width, height / Height);
    float left = width / 2 + (part.x - Width / 2) * scale, bottom = height / 2 + (part.y - Height / 2) * scale;
    auto pixelAt = [scale](float start, int unit, int count) {
        return std::clamp(Number::ToInt(start + (static_cast<float>(unit) + 0.5f) * scale), 0, count - 1);
    };
    int columns = std::min(Number::ToInt(part.width), Width), rows = std::min(Number::ToInt(part.height), Height);
    std::string pixels(Width * Height * Channels, '\0');
    for (int y = 0; y < rows; ++y)
        for (int x = 0; x < columns; ++x) {
            Color color =
                screen.At(pixelAt(left, x, screen.Width()), screen.Height() - 1 - pixelAt(bottom, y, screen.Height()));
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
    WidgetTool::SetUsable(boxDown, nowPage > 0);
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
    WidgetTool::SetUsable(boxUp, nowPage < allPage - 1);
    WidgetTool::SetUsable(boxDown, nowPage > 0);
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
