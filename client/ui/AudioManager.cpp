/*
 * Makes the AudioManager created last reachable through the static instance.
 */
#include "client/ui/AudioManager.h"

Ref<AudioManager> AudioManager::instance;

void AudioManager::OnCreate() { instance = this; }
