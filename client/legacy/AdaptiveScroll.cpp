/*
 * Scales a panel's clip window by the adapted screen width over the manual width.
 */
#include "client/legacy/AdaptiveScroll.h"

#include "client/ui/controls/AdaptiveUI.h"

void AdaptiveScroll::OnCreate() {
    if (!uiPanel) uiPanel = GetNode()->Get<ClipPanel>();
    if (uiPanel) authoredClip = uiPanel->BaseClipRegion();
}

void AdaptiveScroll::OnStart() { AdaptiveResetUI(); }

void AdaptiveScroll::AdaptiveResetUI() {
    if (!uiPanel) return;
    float growth = static_cast<float>(AdaptiveUI::width) / AdaptiveUI::ManualWidth;
    // Starting from the saved region keeps repeated calls from adding up: a growth of 1.2 stays
    // 1.2.
    uiPanel->BaseClipRegion(
        {authoredClip.x, authoredClip.y, authoredClip.width * growth, authoredClip.height * growth});
}
