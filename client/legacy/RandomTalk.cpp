/*
 * Picks one clip of its list on each call and plays it.
 */
#include "client/legacy/RandomTalk.h"

void RandomTalk::PlaySound() { Play(OneOf(audioClip), 50, 150); }
