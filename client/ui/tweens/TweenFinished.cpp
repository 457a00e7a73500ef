/*
 * Sets a flag that stays set until someone else clears it.
 */
#include "client/ui/tweens/TweenFinished.h"

void TweenFinished::FinishTween() { hadFinished = true; }
