#include "client/ui/controls/AdaptiveUI.h"

#include "engine/draw/Screen.h"

#include <utility>

int AdaptiveUI::width = ManualWidth;
int AdaptiveUI::height = ManualHeight;
float AdaptiveUI::manualHeight = 0;

void AdaptiveUI::OnCreate() {
    screenWidth_ = Screen::Width();
    screenHeight_ = Screen::Height();
    AdaptiveResetUI();
}

void AdaptiveUI::OnFrame() {
    int lastWidth = std::exchange(screenWidth_, Screen::Width());
    int lastHeight = std::exchange(screenHeight_, Screen::Height());
    if (lastWidth != screenWidth_ || lastHeight != screenHeight_) ScreenSizeChanged();
}

/// The screen keeps its width in units whatever the phone, so there is nothing to work out. Scripts may.
void AdaptiveUI::AdaptiveResetUI() {}

void AdaptiveUI::ScreenSizeChanged() { AdaptiveResetUI(); }
