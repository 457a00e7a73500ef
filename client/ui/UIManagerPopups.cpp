#include "client/core/TimeLine.h"
#include "client/prelude.h"
#include "client/ui/GlobalDefine.h"
#include "client/ui/popups/ConfirmPanel.h"
#include "client/ui/popups/PaoMaDengPanel.h"
#include "client/ui/popups/TipsPanel.h"

// The small popups that any feature can raise.

namespace {
/// A panel with a higher number is in no layer and has no depth from the manager.
constexpr int TopLayer = 6;
constexpr int ToastPlaces = 6;
constexpr int ToastTop = 200;
constexpr int ToastStep = 50;
constexpr float LowestToast = -400;
/// After that time the next toast may take the place again.
constexpr float ToastSeconds = 2;

Ref<TipsPanel> NewestToast(const Ref<Node>& parent) {
    for (int i = parent->ChildCount() - 1; i >= 0; --i)
        if (Ref<Node> child = parent->Child(i); child && child->Get<TipsPanel>()) return child->Get<TipsPanel>();
    return nullptr;
}

/// A toast of several lines needs more room than a step.
void KeepBelow(const Ref<TipsPanel>& toast, const Ref<TipsPanel>& above) {
    float distance = static_cast<float>(toast->spBg->Height() + above->spBg->Height()) / 2 + 4;
    float highest = above->GetNode()->Position().y - distance;
    if (toast->GetNode()->Position().y > highest && highest > LowestToast) toast->GetNode()->Position({0, highest});
}
}

void UIManager::CreateConfirmPanel(std::string desc, Callback<void(Value)> OK, Value paramOK,
                                   Callback<void(Value)> Cancel, Value paramCancel) {
    // No panel may hide it: after a lost connection the answer is the only way on.
    int layer = GlobalDefine::GetLayerIndex(static_cast<int>(PANEL_ID::ConfirmPanel));
    for (const Ref<Node>& open : *goList)
        if (Ref<BasePanel> panel = open ? open->Get<BasePanel>() : nullptr; panel && panel->nowLayer <= TopLayer)
            layer = std::max(layer, panel->nowLayer);
    nowConfirmPanel = Open<ConfirmPanel>(PANEL_ID::ConfirmPanel, layer);
    if (nowConfirmPanel) nowConfirmPanel->Create(desc, OK, paramOK, Cancel, paramCancel);
}

void UIManager::CreateTipsPanel(std::string desc, int tipType) {
    Vector3 place(0, static_cast<float>(ToastTop - ToastStep * tipIndex));
    Ref<TipsPanel> above = tipIndex > 0 ? NewestToast(center) : nullptr;
    Ref<TipsPanel> toast = Make<TipsPanel>(center, place);
    if (tipType == 0) toast->Create(desc);
    else toast->CreateAndId(desc, tipType);
    if (above) KeepBelow(toast, above);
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
