/*
 * Answers the hero screens from the player's awakening data, the awakening table and the stage
 * rules, and keeps no state.
 */
#include "client/hero/HeroGates.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/model/DataPool.h"
#include "client/model/JueXingModel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"

void HeroGates::TipStage(int stage) { Tip(StageRules::LockedText(stage)); }

bool HeroGates::IsAwakened(int templateId) { return Data().jueXingModel->heros->Contains(templateId); }

// Needs both a rebirth and a row for the template in the awakening table; whether the mark is lit
// is left to IsAwakened.
bool HeroGates::ShowsAwakeningMark(int templateId) {
    return StageRules::Reborn() && Tables().staticJueXingPool->GetStaticDataVo(templateId);
}
