/*
 * Picks one clip from the list at each call and leaves the playing to the inherited `Play`.
 */
#include "client/ui/controls/RandomTalk.h"

void RandomTalk::PlaySound() { Play(OneOf(audioClip), 50, 150); }
