#include "client/core/TimeLine.h"
#include "client/prelude.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/popups/ConfirmPanel.h"
#include "client/ui/popups/PaoMaDengPanel.h"
#include "client/ui/popups/TipsPanel.h"
#include "engine/draw/Screen.h"

#include <limits>

// The small popups that any feature can raise.

namespace {
constexpr int ToastPlaces = 6;
constexpr int ToastTop = 200;
constexpr int ToastStep = 50;
constexpr float LowestToast = -400, ToastGap = 4;
/// After that time the next toast may take the place again.
constexpr float ToastSeconds = 2;

/// Oldest first.
RefList<TipsPanel> ToastsBelow(const Ref<Node>& parent) {
    RefList<TipsPanel> toasts = NewList();
    for (int i = 0; i < parent->ChildCount(); ++i)
        if (Ref<Node> child = parent->Child(i); child && child->Get<TipsPanel>()) toasts->Add(child->Get<TipsPanel>());
    return toasts;
}

float LevelOf(const Ref<TipsPanel>& toast) { return toast->GetNode()->Position().y; }
float Clearance(const Ref<TipsPanel>& a, const Ref<TipsPanel>& b) {
    return static_cast<float>(a->spBg->Height() + b->spBg->Height()) / 2;
}

/// A toast goes below the one before it. When the screen is full it keeps its place, and those in its way go.
void GoBelow(const RefList<TipsPanel>& older, const Ref<TipsPanel>& toast) {
    if (older->IsEmpty()) return;
    float highest = LevelOf(older->Last()) - Clearance(toast, older->Last()) - ToastGap;
    if (LevelOf(toast) > highest && highest > LowestToast) toast->GetNode()->Position({0, highest});
    for (const Ref<TipsPanel>& other : *older)
        if (std::abs(LevelOf(other) - LevelOf(toast)) < Clearance(toast, other)) other->GetNode()->Destroy();
}

Ref<Node> TitleOf(const Ref<Node>& panel) {
    for (const char* path : {"face/ribbon", "face/heading", "obj/ribbon"})
        if (Ref<Node> title = panel ? panel->Find(path) : nullptr; title && title->ActiveInTree()) return title;
    return nullptr;
}

/// The title of the window that lies in front.
Ref<Widget> FrontTitle(const RefList<Node>& panels) {
    Ref<Widget> front;
    int depth = std::numeric_limits<int>::min();
    for (const Ref<Node>& panel : *panels) {
        Ref<Node> title = TitleOf(panel);
        if (!title || panel->Get<BasePanel>()->GetMaxDepth() < depth) continue;
        depth = panel->Get<BasePanel>()->GetMaxDepth();
        front = title->Get<Widget>();
    }
    return front;
}

/// A toast that would cover the window in front starts above its title instead, and lifts those that are there. False
/// when there is no such window, or no room above it.
bool GoAbove(const Ref<Widget>& title, const Ref<TipsPanel>& toast, const RefList<TipsPanel>& older) {
    if (!title) return false;
    float middle = toast->GetNode()->Parent()->ToLocal(title->GetNode()->WorldPosition()).y;
    float above = middle + static_cast<float>(title->Height() + toast->spBg->Height()) / 2 + ToastGap;
    float highest = Screen::ActiveHeight() / 2 - GameMain::instance->notchSize.y - TipsPanel::Rise;
    if (LevelOf(toast) >= above || above > highest) return false;
    toast->GetNode()->Position({0, above});
    Ref<TipsPanel> below = toast;
    for (int i = older->Count() - 1; i >= 0; --i) {
        const Ref<TipsPanel>& other = older->At(i);
        float distance = LevelOf(below) + Clearance(below, other) + ToastGap - LevelOf(other);
        if (distance <= 0 || LevelOf(other) <= LevelOf(toast) - Clearance(toast, other)) continue;
        other->Lift(distance);
        below = other;
    }
    return true;
}
}

void UIManager::CreateConfirmPanel(std::string desc, Callback<void(Value)> OK, Value paramOK,
                                   Callback<void(Value)> Cancel, Value paramCancel) {
    // After a lost connection the answer is the only way on.
    nowConfirmPanel = Open<ConfirmPanel>(PANEL_ID::ConfirmPanel, Shortcuts::FrontLayer(PANEL_ID::ConfirmPanel));
    if (nowConfirmPanel) nowConfirmPanel->Create(desc, OK, paramOK, Cancel, paramCancel);
}

void UIManager::CreateTipsPanel(std::string desc, int tipType) {
    Vector3 place(0, static_cast<float>(ToastTop - ToastStep * tipIndex));
    RefList<TipsPanel> older = ToastsBelow(center);
    Ref<TipsPanel> toast = Make<TipsPanel>(center, place);
    if (tipType == 0) toast->Create(desc);
    else toast->CreateAndId(desc, tipType);
    if (!GoAbove(FrontTitle(goList), toast, older)) GoBelow(older, toast);
    tipIndex = (tipIndex + 1) % ToastPlaces;
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &UIManager::ClearTipIndex), ToastSeconds, {}, GetNode());
}

void UIManager::ClearTipIndex(Value) { tipIndex = std::max(tipIndex - 1, 0); }

void UIManager::CreatePaoMaDengPanel(std::string desc) {
    paoMaDengList->Add(desc);
    if (paoMaDengList->Count() == 1) ShowPaoMaDeng();
}

void UIManager::ShowPaoMaDeng() {
    if (paoMaDengList->IsEmpty()) return;
    Ref<Node> announcement = Make("UI/PublicPanel/PaoMaDengPanel", center);
    announcement->Get<PaoMaDengPanel>()->Create(paoMaDengList->First(), Bind(this, &UIManager::ShowPaoMaDeng));
}

void UIManager::RemovePaoMaDeng() {
    if (!paoMaDengList->IsEmpty()) paoMaDengList->RemoveAt(0);
}

void UIManager::AddRelinkPanel() {
    if (!relinkPanel) relinkPanel = Create(PANEL_ID::ReLinkPanel);
}

void UIManager::RemoveRelinkPanel() {
    if (!relinkPanel) return;
    Destroy(PANEL_ID::ReLinkPanel);
    relinkPanel = nullptr;
}

Ref<Node> UIManager::CreateRoleUpPanel() { return Make("UI/RoleInfoPanel/RoleUpPanel", center); }
