/*
 * Puts a shield over a panel and removes it after a pause in touching. Any touch sets the count
 * back to 0, so only unbroken rest adds up.
 */
#include "client/ui/TapShield.h"

#include "client/prelude.h"
#include "engine/scene/Input.h"

void TapShield::Cover(Ref<Node> panel) {
    // `UIManager` sets panels 50 apart, which leaves room for 40.
    constexpr int AbovePanel = 40;  // and below the next one
    Ref<BasePanel> covered = panel ? panel->Get<BasePanel>() : nullptr;
    if (covered) Make<TapShield>(panel)->GetNode()->Get<ClipPanel>()->Depth(covered->GetMaxDepth() + AbovePanel);
}

void TapShield::OnFrame() {
    constexpr float Pause = 0.5f;
    quiet = Input::PointerHeld() ? 0 : quiet + Clock::Delta();
    if (quiet >= Pause) GetNode()->Destroy();
}
