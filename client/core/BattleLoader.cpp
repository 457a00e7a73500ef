#include "client/core/BattleLoader.h"

#include "client/core/GameMain.h"
#include "engine/assets/Scenes.h"

void BattleLoader::OnStart() { Scenes::Load(GameMain::CurLoadLevelName); }
