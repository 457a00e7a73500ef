/*
 * Loads the scene named in GameMain::CurLoadLevelName on start, so the name must be set before.
 */
#include "client/core/BattleLoader.h"

#include "client/prelude.h"
#include "engine/assets/Scenes.h"

void BattleLoader::OnStart() { Scenes::Load(GameMain::CurLoadLevelName); }
