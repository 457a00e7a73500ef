#include "client/ui/popups/Toasts.h"

#include "client/prelude.h"
#include "client/ui/popups/TipsPanel.h"
#include "engine/draw/Screen.h"

#include <limits>

namespace {
constexpr float Lowest = -400, Gap = 4;

/// Oldest first.
RefList<TipsPanel> Shown() {
    Ref<Node> center = Panels().center;
    RefList<TipsPanel> toasts = NewList();
    for (int i = 0; center && i < center->ChildCount(); ++i)
        if (Ref<TipsPanel> toast = center->Child(i)->Get<TipsPanel>()) toasts->Add(toast);
    return toasts;
}

float LevelOf(const Ref<TipsPanel>& toast) { return toast->GetNode()->Position().y; }
float Clearance(const Ref<TipsPanel>& a, const Ref<TipsPanel>& b) {
    return static_cast<float>(a->spBg->Height() + b->spBg->Height()) / 2;
}

/// The newest goes below the one before it. When the screen is full it keeps its place, and those in its way go.
void LineUp(const RefList<TipsPanel>& toasts) {
    if (toasts->Count() < 2) return;
    Ref<TipsPanel> newest = toasts->Last(), before = toasts->At(toasts->Count() - 2);
    float highest = LevelOf(before) - Clearance(newest, before) - Gap;
    if (LevelOf(newest) > highest && highest > Lowest) newest->GetNode()->Position({0, highest});
    for (const Ref<TipsPanel>& other : *toasts)
        if (other != newest && std::abs(LevelOf(other) - LevelOf(newest)) < Clearance(newest, other))
            other->GetNode()->Destroy();
}

Ref<Node> TitleOf(const Ref<Node>& panel) {
    for (const char* path : {"face/ribbon", "face/heading", "obj/ribbon"})
        if (Ref<Node> title = panel ? panel->Find(path) : nullptr; title && title->ActiveInTree()) return title;
    return nullptr;
}

/// The title of the window that lies in front.
Ref<Widget> FrontTitle() {
    Ref<Widget> front;
    int depth = std::numeric_limits<int>::min();
    for (const Ref<Node>& panel : *Panels().goList) {
        Ref<Node> title = TitleOf(panel);
        if (!title || panel->Get<BasePanel>()->GetMaxDepth() < depth) continue;
        depth = panel->Get<BasePanel>()->GetMaxDepth();
        front = title->Get<Widget>();
    }
    return front;
}

/// Lifts the toasts above that title, the newest next to it. False when there is no need or no room.
bool Lift(const RefList<TipsPanel>& toasts, const Ref<Widget>& title) {
    if (!title || toasts->IsEmpty()) return false;
    Ref<TipsPanel> below = toasts->Last();
    float middle = Panels().center->ToLocal(title->GetNode()->WorldPosition()).y;
    float above = middle + static_cast<float>(title->Height() + below->spBg->Height()) / 2 + Gap;
    float highest = Screen::ActiveHeight() / 2 - GameMain::instance->notchSize.y - TipsPanel::Rise;
    if (LevelOf(below) >= above || above > highest) return false;
    below->Lift(above - LevelOf(below));
    for (int i = toasts->Count() - 2; i >= 0; --i) {
        float missing = LevelOf(below) + Clearance(below, toasts->At(i)) + Gap - LevelOf(toasts->At(i));
        if (missing > 0) toasts->At(i)->Lift(missing);
        below = toasts->At(i);
    }
    return true;
}
}

void Toasts::PlaceNewest() {
    RefList<TipsPanel> toasts = Shown();
    if (!Lift(toasts, FrontTitle())) LineUp(toasts);
}

void Toasts::GiveWay() { Lift(Shown(), FrontTitle()); }
