/*
 * Records that the tween ended; the flag stays set until other code clears it.
 */
#include "client/ui/TweenFinished.h"

void TweenFinished::FinishTween() { hadFinished = true; }
