#include "client/ui/popups/PaoMaDengPanel.h"

#include "client/core/Any.h"
#include "client/core/TimeLine.h"
#include "client/prelude.h"
#include "client/ui/controls/WindowRoom.h"

namespace {
constexpr int Margin = 350;
constexpr int ScreenWidth = 720;
constexpr float Speed = 90;    // units a second
constexpr float TopEdge = 22;  // from there to its middle, while a window is open
constexpr float HandOver = 6;  // the next text enters so long before this one is gone
}

void PaoMaDengPanel::Create(std::string desc, Callback<void()> cb) {
    this->cb = cb;
    txtDesc->SetText(desc);
    int width = txtDesc->Width() + Margin;
    spBg->Width(width);
    container->Width(width);
    waitTime = static_cast<float>(width + ScreenWidth) / Speed;
    nextTime = waitTime - HandOver;

    spBg->GetNode()->Position({static_cast<float>(width) * 0.5f, 0});
    Vector3 place = container->GetNode()->Position();
    if (!tp) tp = container->GetNode()->GetOrAdd<TweenPosition>();
    tp->from = {ScreenWidth / 2, place.y, place.z};
    tp->to = {static_cast<float>(-width - ScreenWidth / 2), place.y, place.z};
    tp->duration = waitTime;
    tp->PlayForward();
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &PaoMaDengPanel::DestroyPanel), waitTime, {}, GetNode());
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &PaoMaDengPanel::ShowNext), nextTime, {}, GetNode());
}

/// Titles of windows stand where it runs, so it makes way for them: above, their shade covers the player's coins
/// anyway.
void PaoMaDengPanel::OnLateFrame() {
    bool windowOpen = Any(Panels().goList, [](const Ref<Node>& panel) { return panel && panel->Get<WindowRoom>(); });
    float notch = GameMain::instance ? GameMain::instance->notchSize.y : 0;
    float above = Screen::ActiveHeight() / 2 - notch - TopEdge - container->GetNode()->Position().y;
    GetNode()->Position({0, windowOpen ? above : 0});
}

void PaoMaDengPanel::ShowNext(Value) {
    Panels().RemovePaoMaDeng();
    cb();
}

void PaoMaDengPanel::DestroyPanel(Value) { GetNode()->Destroy(); }

void PaoMaDengPanel::Remove() {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &PaoMaDengPanel::DestroyPanel));
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &PaoMaDengPanel::ShowNext));
}
