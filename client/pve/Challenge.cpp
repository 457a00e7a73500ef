/*
 * Gives the challenge screens their shared arithmetic, texts and the start of an attack.
 */
#include "client/pve/Challenge.h"

#include "client/core/forms/OutOf.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"

#include <cmath>

bool Challenge::IsDoubled(int system) { return Data().activeXueJingModel->DoubleSystem(system); }

std::string Challenge::AttemptsText(int attempts) { return OutOf(attempts, DailyAttempts); }

int64_t Challenge::Raised(int64_t count, int percent) {
    // This keeps an unraised count exact, as a float can't hold every whole number above
    // 16,777,216.
    if (percent == 0) return count;
    // For a count of 101 and 50 percent, 1.5 * 101 = 151.5 becomes 151.
    return Number::ToLong(std::floor((static_cast<float>(percent) / 100 + 1) * static_cast<float>(count)));
}

void Challenge::Begin(std::string questName) {
    AudioManager::instance->PlayYinXiao("18_Challenge");
    Data().uiData->lastBattleLogString = questName;
    AnalyticsManager::instance->BeginQuest(questName);
}

void Challenge::CloseBattleScreen() {
    if (Panels().GetPanelById(PANEL_ID::BattlePanel2)) Panels().Destroy(PANEL_ID::BattlePanel2);
}
