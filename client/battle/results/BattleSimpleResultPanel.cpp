/*
 * Shows the cleared stage and its merged rewards as soon as it starts, and destroys itself after
 * deleteTm. It takes no arguments: the rewards must already be in the shared tip data when it is
 * created, as BattleEnd sees to.
 */
#include "client/battle/results/BattleSimpleResultPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/core/TimeLine.h"
#include "client/core/forms/LanguageTool.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardRows.h"

void BattleSimpleResultPanel::OnStart() {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &BattleSimpleResultPanel::Close), deleteTm, {}, GetNode());
    // With guajiLevel 12, stage 11 is announced. Without a row the labels keep their text.
    if (auto cleared = Tables().staticGameLevelPool->GetStaticDataVo(Data().fubenModel->guajiLevel - 1)) {
        txt1->SetText(LanguageTool::GetMapName(cleared->chapterId));
        txt2->SetText(StageRules::StageLabel(cleared->id));
    }
    dropReward = Data().tipData->param2;
    Ref<List<std::string>> rewards = RewardRows::Merge(dropReward);
    // The rewards stand in a row at x = 0, 100, 200 and so on.
    for (int i = 0; i < rewards->Count(); ++i)
        Make<DropItem>(ts, {100.0f * static_cast<float>(i), 0, 0})->Create(rewards->At(i));
}

void BattleSimpleResultPanel::Close(Value) { Panels().Destroy(intPanelId); }
