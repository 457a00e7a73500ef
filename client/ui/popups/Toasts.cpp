#include "client/ui/popups/Toasts.h"

#include "client/prelude.h"
#include "client/ui/popups/TipsPanel.h"
#include "engine/draw/Screen.h"
#include "engine/ui/Touches.h"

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

float Highest() { return Screen::ActiveHeight() / 2 - GameMain::instance->notchSize.y - TipsPanel::Rise; }

/// A toast mostly speaks about what the player just touched, so it keeps clear of that on all its way.
void KeepOffTouch(const Ref<TipsPanel>& toast) {
    constexpr float Around = 70;
    const float touched = Panels().center->ToLocal(Touches::LastWorld()).y, level = LevelOf(toast);
    const float distance = Around + static_cast<float>(toast->spBg->Height()) / 2;
    if (touched < level - distance || touched > level + TipsPanel::Rise + distance) return;
    const float above = touched + distance;
    toast->GetNode()->Position({0, above <= Highest() ? above : touched - distance - TipsPanel::Rise});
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

/// What toasts must not cover: a window's title, or what its template calls so.
Ref<Node> TitleOf(const Ref<Node>& panel) {
    for (const char* path : {"belowToasts", "face/ribbon", "face/heading", "obj/ribbon"})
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

/// Lifts those above the newest out of its way. False when one would come to stand above `highest`.
bool MakeRoom(const RefList<TipsPanel>& toasts, float highest) {
    std::vector<float> levels(toasts->Count(), LevelOf(toasts->Last()));
    for (int i = toasts->Count() - 2; i >= 0; --i) {
        float free = levels[i + 1] + Clearance(toasts->At(i + 1), toasts->At(i)) + Gap;
        levels[i] = std::max(LevelOf(toasts->At(i)), free);
        if (levels[i] == free && free > highest) return false;
    }
    for (int i = 0; i < toasts->Count(); ++i) toasts->At(i)->Lift(levels[i] - LevelOf(toasts->At(i)));
    return true;
}

/// Lifts the toasts above that title, the newest next to it. False when there is no need or no room.
bool Lift(const RefList<TipsPanel>& toasts, const Ref<Widget>& title) {
    if (!title || toasts->IsEmpty()) return false;
    Ref<TipsPanel> newest = toasts->Last();
    float middle = Panels().center->ToLocal(title->GetNode()->WorldPosition()).y;
    float above = middle + static_cast<float>(title->Height() + newest->spBg->Height()) / 2 + Gap;
    if (LevelOf(newest) >= above || above > Highest()) return false;
    newest->Lift(above - LevelOf(newest));
    return MakeRoom(toasts, std::numeric_limits<float>::max());
}
}

void Toasts::PlaceNewest() {
    RefList<TipsPanel> toasts = Shown();
    KeepOffTouch(toasts->Last());
    if (!Lift(toasts, FrontTitle()) && !MakeRoom(toasts, Highest())) LineUp(toasts);
}

void Toasts::GiveWay() { Lift(Shown(), FrontTitle()); }
