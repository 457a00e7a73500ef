/*
 * Switches a page button between its large selected look and its small normal one. ChangePage is
 * called on each button with the same page number, and each compares that with its own. The
 * selected flag remembers the last look, so that the shrinking plays only on the button that loses
 * the page.
 */
#include "client/mainhub/MainDownAnimController.h"

namespace {
template <class... T>
void Restart(const T&... tweens) {
    // All tweens are rewound before the first one plays, so that they start together; missing ones
    // are skipped.
    auto reset = [](const auto& tween) {
        if (tween) tween->ResetToBeginning();
    };
    auto play = [](const auto& tween) {
        if (tween) tween->PlayForward();
    };
    (reset(tweens), ...);
    (play(tweens), ...);
}
template <class... T>
void PlayBack(const T&... tweens) {
    auto play = [](const auto& tween) {
        if (tween) tween->PlayReverse();
    };
    (play(tweens), ...);
}
}

void MainDownAnimController::OnCreate() {
    if (!widget) widget = GetNode()->Get<Widget>();
    icon->GetNode()->Active(false);
}

void MainDownAnimController::ChangePage(int page) {
    if (page == this->page) {
        Restart(tpIcon, tpWenZi, tsIcon, tsDi);
        selected = true;
        widget->Size(202, 106);
        widget->Depth(1);
    } else if (selected) {
        // Brings the text to its end position first, so that the way back starts from there even
        // if the tween was still running.
        if (tpWenZi) tpWenZi->FinishNow();
        PlayBack(tpWenZi);
        Restart(tpNsIcon, tsNsIcon, tsNsDi);
        selected = false;
        widget->Size(138, 68);
        widget->Depth(0);
    }
    icon->GetNode()->Active(selected);
    iconNS->GetNode()->Active(!selected);
}

void MainDownAnimController::Revert(int page) {
    if (page == this->page || !selected) return;
    PlayBack(tpIcon, tpWenZi, tsIcon, tsDi);
    selected = false;
}

Ref<Sprite> MainDownAnimController::NowIcon() { return selected ? icon : iconNS; }

Vector3 MainDownAnimController::GetIconCenter() {
    Ref<Sprite> now = NowIcon();
    // The scale in x is used for the height, which presumes an evenly scaled icon: height 80 at
    // scale 0.5 gives 20.
    return {0, now->GetNode()->Scale().x * static_cast<float>(now->Height() / 2), 0};
}

Vector3 MainDownAnimController::GetIconLocalPos(Ref<Node> ts) {
    return ts->ToLocal(NowIcon()->GetNode()->WorldPosition()) + GetIconCenter();
}
