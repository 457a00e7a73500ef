/*
 * Raises the confirm dialog, toasts, running announcements and the reconnect panel. Toasts share
 * `tipIndex`, which a new toast moves on and a timed call moves back. Announcements wait in
 * `paoMaDengList`, and the one on the screen carries the callback that starts the next.
 */
#include "client/core/TimeLine.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/popups/ConfirmPanel.h"
#include "client/ui/popups/PaoMaDengPanel.h"
#include "client/ui/popups/TipsPanel.h"
#include "client/ui/popups/Toasts.h"

// The small popups that any feature can raise.

namespace {
constexpr int ToastPlaces = 6;
constexpr int ToastTop = 200;
constexpr int ToastStep = 50;
/// After that time the next toast may take the place again.
constexpr float ToastSeconds = 2;
}

void UIManager::CreateConfirmPanel(std::string desc, Callback<void(Value)> OK, Value paramOK,
                                   Callback<void(Value)> Cancel, Value paramCancel) {
    // After a lost connection the answer is the only way on.
    nowConfirmPanel = Open<ConfirmPanel>(Shortcuts::FrontLayer(PANEL_ID::ConfirmPanel));
    if (nowConfirmPanel) nowConfirmPanel->Create(desc, OK, paramOK, Cancel, paramCancel);
}

void UIManager::CreateTipsPanel(std::string desc, int tipType) {
    // Six places run from 200 down to -50: with `tipIndex` 2 the toast stands at 200 - 50 * 2 =
    // 100. After 5 the index wraps to 0.
    Vector3 place(0, static_cast<float>(ToastTop - ToastStep * tipIndex));
    Ref<TipsPanel> toast = Make<TipsPanel>(center, place);
    if (tipType == 0) toast->Create(desc);
    else toast->CreateAndId(desc, tipType);
    Toasts::PlaceNewest();
    tipIndex = (tipIndex + 1) % ToastPlaces;
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &UIManager::ClearTipIndex), ToastSeconds, {}, GetNode());
}

// After a wrap the index can be 0 while clears are still due, so it is held there.
void UIManager::ClearTipIndex(Value) { tipIndex = std::max(tipIndex - 1, 0); }

void UIManager::CreatePaoMaDengPanel(std::string desc) {
    paoMaDengList->Add(desc);
    if (paoMaDengList->Count() == 1) ShowPaoMaDeng();
}

void UIManager::ShowPaoMaDeng() {
    if (paoMaDengList->IsEmpty()) return;
    Ref<Node> announcement = Make("UI/PublicPanel/PaoMaDengPanel", center);
    // The text stays in the list while it runs. `RemovePaoMaDeng` has to take it out before the
    // callback, or the same text would be shown again.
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
