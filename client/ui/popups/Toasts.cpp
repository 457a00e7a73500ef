#include "client/ui/popups/Toasts.h"

#include "client/core/TimeLine.h"
#include "client/prelude.h"
#include "client/ui/controls/FreeOfToasts.h"
#include "client/ui/popups/TipsPanel.h"
#include "engine/ui/Touches.h"

#include <limits>

namespace {
constexpr float Lowest = -400, Gap = 4;
constexpr float RetrySeconds = 0.2f;

/// Oldest first. Those that wait for room are not active, and younger than all others.
RefList<TipsPanel> ThatAre(bool active) {
    Ref<Node> center = Panels().center;
    RefList<TipsPanel> toasts = NewList();
    for (int i = 0; center && i < center->ChildCount(); ++i)
        if (Ref<TipsPanel> toast = center->Child(i)->Get<TipsPanel>(); toast && toast->GetNode()->Active() == active)
            toasts->Add(toast);
    return toasts;
}

float LevelOf(const Ref<TipsPanel>& toast) { return toast->GetNode()->Position().y; }
float Clearance(const Ref<TipsPanel>& a, const Ref<TipsPanel>& b) {
    return static_cast<float>(a->spBg->Height() + b->spBg->Height()) / 2;
}

float Highest() { return Screen::ActiveHeight() / 2 - GameMain::instance->notchSize.y - TipsPanel::Rise; }

using Choice = bool (*)(const Ref<TipsPanel>&);
bool Each(const Ref<TipsPanel>&) { return true; }
bool None(const Ref<TipsPanel>&) { return false; }
bool Unread(const Ref<TipsPanel>& toast) { return !toast->WasRead(); }

/// A toast mostly speaks about what the player just touched, so it keeps clear of that on all its way.
void KeepOffTouch(const Ref<TipsPanel>& toast) {
    constexpr float Around = 70;
    const float touched = Panels().center->ToLocal(Touches::LastWorld()).y, level = LevelOf(toast);
    const float distance = Around + static_cast<float>(toast->spBg->Height()) / 2;
    if (touched < level - distance || touched > level + TipsPanel::Rise + distance) return;
    const float above = touched + distance;
    toast->GetNode()->Position({0, above <= Highest() ? above : touched - distance - TipsPanel::Rise});
}

/// The newest goes below the one before it. When the screen is full it keeps its place, and those in its way go. False
/// when one of them could not be read yet.
bool LineUp(const RefList<TipsPanel>& toasts) {
    if (toasts->Count() < 2) return true;
    Ref<TipsPanel> newest = toasts->Last(), before = toasts->At(toasts->Count() - 2);
    float highest = LevelOf(before) - Clearance(newest, before) - Gap;
    if (LevelOf(newest) > highest && highest > Lowest) newest->GetNode()->Position({0, highest});
    std::vector<Ref<TipsPanel>> inTheWay;
    for (const Ref<TipsPanel>& other : *toasts)
        if (other != newest && std::abs(LevelOf(other) - LevelOf(newest)) < Clearance(newest, other))
            inTheWay.push_back(other);
    if (std::ranges::any_of(inTheWay, Unread)) return false;
    for (const Ref<TipsPanel>& other : inTheWay) other->GetNode()->Destroy();
    return true;
}

/// The title of the window that lies in front.
Ref<Widget> FrontTitle() {
    Ref<Widget> front;
    int depth = std::numeric_limits<int>::min();
    for (const Ref<Node>& panel : *Panels().goList) {
        Ref<FreeOfToasts> title = panel->GetFirstBelow<FreeOfToasts>();
        if (!title || !title->GetNode()->ActiveInTree() || panel->Get<BasePanel>()->GetMaxDepth() < depth) continue;
        depth = panel->Get<BasePanel>()->GetMaxDepth();
        front = title->GetNode()->Get<Widget>();
    }
    return front;
}

/// Lifts those above the newest out of its way. False when one that has to stay would leave the screen.
bool MakeRoom(const RefList<TipsPanel>& toasts, Choice hasToStay) {
    std::vector<float> levels(toasts->Count(), LevelOf(toasts->Last()));
    for (int i = toasts->Count() - 2; i >= 0; --i) {
        float free = levels[i + 1] + Clearance(toasts->At(i + 1), toasts->At(i)) + Gap;
        levels[i] = std::max(LevelOf(toasts->At(i)), free);
        if (levels[i] == free && free > Highest() && hasToStay(toasts->At(i))) return false;
    }
    for (int i = 0; i < toasts->Count(); ++i) toasts->At(i)->Lift(levels[i] - LevelOf(toasts->At(i)));
    return true;
}

/// Lifts the newest above the title of the window in front. False when there is no need or no room.
bool LeaveTitle(const Ref<TipsPanel>& newest) {
    Ref<Widget> title = FrontTitle();
    if (!title) return false;
    float middle = Panels().center->ToLocal(title->GetNode()->WorldPosition()).y;
    float above = middle + static_cast<float>(title->Height() + newest->spBg->Height()) / 2 + Gap;
    if (LevelOf(newest) >= above || above > Highest()) return false;
    newest->Lift(above - LevelOf(newest));
    return true;
}

/// Without room the newest waits where it is.
bool FindRoom() {
    RefList<TipsPanel> toasts = ThatAre(true);
    Ref<TipsPanel> newest = toasts->Last();
    const Vector3 place = newest->GetNode()->Position();
    KeepOffTouch(newest);
    if (LeaveTitle(newest) ? MakeRoom(toasts, Unread) : MakeRoom(toasts, Each) || LineUp(toasts)) return true;
    newest->GetNode()->Position(place);
    newest->GetNode()->Active(false);
    return false;
}

void ShowWaiting(Value);
void TryLater() { TimeLine::GetInstance()->AddTimeEvent(ShowWaiting, RetrySeconds, {}, Panels().center); }

void ShowWaiting(Value) {
    for (const Ref<TipsPanel>& toast : *ThatAre(false)) {
        toast->GetNode()->Active(true);
        if (!FindRoom()) return TryLater();
    }
}
}

void Toasts::PlaceNewest() {
    if (!ThatAre(false)->IsEmpty()) ThatAre(true)->Last()->GetNode()->Active(false);
    else if (!FindRoom()) TryLater();
}

void Toasts::GiveWay() {
    RefList<TipsPanel> toasts = ThatAre(true);
    if (!toasts->IsEmpty() && LeaveTitle(toasts->Last())) MakeRoom(toasts, None);
}
