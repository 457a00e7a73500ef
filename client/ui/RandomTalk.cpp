/*
 * Each call picks from `audioClip` anew and hands the choice to `Play`.
 */
#include "client/ui/RandomTalk.h"

void RandomTalk::PlaySound() { Play(OneOf(audioClip), 50, 150); }
