#include "client/ui/popups/Toasts.h"

#include "client/core/TimeLine.h"
#include "client/prelude.h"
#include "client/ui/controls/FreeOfToasts.h"
#include "client/ui/lists/RowWindow.h"
#include "client/ui/popups/TipsPanel.h"
#include "engine/ui/TouchArea.h"
#include "engine/ui/Touches.h"

#include <limits>
#include <optional>

namespace {
constexpr float Gap = 4;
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

/// A toast that starts no higher than `below`, or no lower than `above`, does not cover something on its way.
struct Levels {
    float below, above;
};

Levels LevelsOff(const Ref<TipsPanel>& toast, const Vector3& world, float height) {
    const float middle = Panels().center->ToLocal(world).y;
    const float distance = (height + static_cast<float>(toast->spBg->Height())) / 2 + Gap;
    return {middle - distance - TipsPanel::Rise, middle + distance};
}

std::optional<Levels> LevelsOffTitle(const Ref<TipsPanel>& toast) {
    Ref<Widget> title = FrontTitle();
    if (!title) return std::nullopt;
    return LevelsOff(toast, title->GetNode()->WorldPosition(), static_cast<float>(title->Height()));
}

/// Where a toast can start. When there is no room above the title, it ends below that.
float Highest(const Ref<TipsPanel>& toast) {
    const float highest = Screen::ActiveHeight() / 2 - GameMain::instance->notchSize.y - TipsPanel::Rise;
    const std::optional<Levels> title = LevelsOffTitle(toast);
    return title && title->above > highest ? std::min(title->below, highest) : highest;
}

/// Around the row of a list, or else around the finger.
Levels LevelsOffTouched(const Ref<TipsPanel>& toast) {
    constexpr float Finger = 140, HighestRow = 300;
    const Vector3 touched = Touches::LastWorld();
    Ref<TouchArea> area = ClipPanel::HitTest(touched);
    Ref<RowWindow> list = area ? area->GetNode()->GetAbove<RowWindow>() : nullptr;
    for (Ref<Node> node = list ? area->GetNode() : nullptr; node && node != list->GetNode(); node = node->Parent()) {
        Ref<Widget> row = node->Parent()->Parent() == list->GetNode() ? node->Get<Widget>() : nullptr;
        if (row && row->Height() <= HighestRow)
            return LevelsOff(toast, node->ToWorld(row->Middle()), static_cast<float>(row->Height()));
    }
    return LevelsOff(toast, touched, Finger);
}

/// A toast mostly speaks about what the player just touched, so it keeps clear of that on all its way.
void KeepOffTouch(const Ref<TipsPanel>& toast) {
    const Levels free = LevelsOffTouched(toast);
    if (LevelOf(toast) <= free.below || LevelOf(toast) >= free.above) return;
    toast->GetNode()->Position({0, free.above <= Highest(toast) ? free.above : free.below});
}

enum class Unread { Stay, Go };

/// Lifts those above the newest out of its way, or ends them. False when one that has to stay would leave its room.
bool MakeRoom(const RefList<TipsPanel>& toasts, Unread unread) {
    std::vector<float> levels(toasts->Count(), LevelOf(toasts->Last()));
    std::vector<Ref<TipsPanel>> pushedOut;
    for (int i = toasts->Count() - 2; i >= 0; --i) {
        const Ref<TipsPanel>& toast = toasts->At(i);
        float free = levels[i + 1] + Clearance(toasts->At(i + 1), toast) + Gap;
        levels[i] = std::max(LevelOf(toast), free);
        if (levels[i] != free || free <= Highest(toast)) continue;
        if (unread == Unread::Stay && !toast->WasRead()) return false;
        pushedOut.push_back(toast);
    }
    for (int i = 0; i < toasts->Count(); ++i) toasts->At(i)->Lift(levels[i] - LevelOf(toasts->At(i)));
    for (const Ref<TipsPanel>& toast : pushedOut) toast->GetNode()->Destroy();
    return true;
}

/// Lifts the newest above the title of the window in front. False when there is no need or no room.
bool LeaveTitle(const Ref<TipsPanel>& newest) {
    const std::optional<Levels> title = LevelsOffTitle(newest);
    if (!title || LevelOf(newest) >= title->above || title->above > Highest(newest)) return false;
    newest->Lift(title->above - LevelOf(newest));
    return true;
}

/// Without room the newest waits where it is.
bool FindRoom() {
    RefList<TipsPanel> toasts = ThatAre(true);
    Ref<TipsPanel> newest = toasts->Last();
    const Vector3 place = newest->GetNode()->Position();
    KeepOffTouch(newest);
    LeaveTitle(newest);
    if (MakeRoom(toasts, Unread::Stay)) return true;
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
    if (toasts->IsEmpty()) return;
    if (LeaveTitle(toasts->Last())) {
        MakeRoom(toasts, Unread::Go);
        return;
    }
    float tooHigh = 0;
    for (const Ref<TipsPanel>& toast : *toasts) tooHigh = std::max(tooHigh, LevelOf(toast) - Highest(toast));
    for (const Ref<TipsPanel>& toast : *toasts) toast->Lift(-tooHigh);
}
