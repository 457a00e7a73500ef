/*
 * Loads `MainScene` as soon as the component starts, showing nothing first.
 */
#include "client/ui/MoviePlay.h"

#include "client/core/LoadManager.h"

void MoviePlay::OnStart() { LoadManager::LoadSceen("MainScene"); }
