/*
 * Goes to a loading scene first and leaves the wanted scene's name in a static field.
 */
#include "client/core/LoadManager.h"

#include "client/core/TimeLine.h"
#include "client/core/constants/SceneName.h"
#include "client/prelude.h"
#include "engine/assets/Scenes.h"

void LoadManager::LoadSceen(std::string name) { Load(name, SceneName::PreLoadScene); }
void LoadManager::LoadBattleSceen(std::string name) { Load(name, SceneName::BattleLoadScene); }

void LoadManager::Load(const std::string& name, const std::string& loadingScene) {
    TimeLine::GetInstance()->Clear();
    // Set before the loading scene starts, because the loading panel reads it there.
    GameMain::CurLoadLevelName = name;
    Scenes::Load(loadingScene);
}
