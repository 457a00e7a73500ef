#include "client/ui/controls/AdaptiveUI.h"

int AdaptiveUI::width = ManualWidth;
int AdaptiveUI::height = ManualHeight;
float AdaptiveUI::manualHeight = 0;

void AdaptiveUI::OnCreate() { AdaptiveResetUI(); }

/// The screen keeps its width in units whatever the phone, so there is nothing to work out.
void AdaptiveUI::AdaptiveResetUI() {}

void AdaptiveUI::ScreenSizeChanged() { AdaptiveResetUI(); }
