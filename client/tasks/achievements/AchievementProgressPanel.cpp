/*
 * Fills the popup for one achievement id from its table row and the player's entry, and shows one
 * of two cells, depending on whether the chain has a step after this one. Closing sets off the
 * effects of both cells, the hidden one too, and then raises PnClose with the panel itself.
 */
#include "client/tasks/achievements/AchievementProgressPanel.h"

#include "client/config/StaticAchievementPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/ChengJiuModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/tasks/achievements/AchievementProgressCell.h"
#include "client/tasks/achievements/Achievements.h"
#include "client/ui/audio/AudioManager.h"

void AchievementProgressPanel::OnStart() { AudioManager::instance->PlayYinXiao("47_ReceiveAchievement"); }

void AchievementProgressPanel::Create(int id) {
    Ref<StaticAchievementVo> row = Tables().staticAchievementPool->GetStaticDataVo(id);
    // An id without a table row leaves only a warning, and the cells and chengjiuVo stay as they
    // were.
    if (!row) return Log::Warning("there is no achievement " + Number::ToText(id));
    chengjiuVo = Data().chengjiuModel->GetActive(id);
    const bool goesOn = static_cast<bool>(Achievements::After(row));
    progressCell0->GetNode()->Active(goesOn);
    progressCell1->GetNode()->Active(!goesOn);
    (goesOn ? progressCell0 : progressCell1)->Create(chengjiuVo);
}

void AchievementProgressPanel::ClosePanel() {
    BasePanel::ClosePanel();
    progressCell0->ShowEft();
    progressCell1->ShowEft();
    Events().CallEvent(GameEventTypeDefine::PnClose, this);
}
