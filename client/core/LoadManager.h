#pragma once

#include <string>

/// Changes the scene by way of a loading screen.
class LoadManager {
public:
    static void LoadSceen(std::string name);
    static void LoadBattleSceen(std::string name);

private:
    static void Load(const std::string& name, const std::string& loadingScene);
};
