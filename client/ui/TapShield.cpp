#include "client/ui/TapShield.h"

#include "client/prelude.h"
#include "engine/ui/Touches.h"

void TapShield::Cover(Ref<Node> panel) {
    constexpr int AbovePanel = 40;  // and below the next one
    Ref<BasePanel> covered = panel ? panel->Get<BasePanel>() : nullptr;
    if (covered) Make<TapShield>(panel)->GetNode()->Get<ClipPanel>()->Depth(covered->GetMaxDepth() + AbovePanel);
}

void TapShield::OnFrame() {
    constexpr float Pause = 0.5f, Longest = 3;
    quiet = Touches::Pressed() ? 0 : quiet + Clock::Delta();
    age += Clock::Delta();
    if (quiet >= Pause || age >= Longest) GetNode()->Destroy();
}
