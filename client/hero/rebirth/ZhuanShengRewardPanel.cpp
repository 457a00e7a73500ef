/*
 * Shows the texts for the current number of rebirths, then the badge and the icons of the rewards.
 * The reward text comes from `tipData->param2`, which must be filled before the panel opens; if it
 * is empty, the panel closes.
 */
#include "client/hero/rebirth/ZhuanShengRewardPanel.h"

#include "client/hero/widgets/HeroStarComponent.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/UITool.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

void ZhuanShengRewardPanel::OnStart() {
    int rebirths = StageRules::Rebirths();
    desc150->Active(rebirths == 1);
    desc160->Active(rebirths == 2);
    desc170->Active(rebirths == 3);
    // The list counts from 0: after the second rebirth only index 1 is shown, and with no rebirth
    // none is.
    for (int i = 0; i < descs->Count(); ++i) descs->At(i)->Active(i == rebirths - 1);

    dropReward = Data().tipData->param2;
    if (dropReward.empty()) return Panels().Destroy(PANEL_ID::ZhuanShengRewardPanel);
    heroStar->Create(rebirths);
    ShowRewards();
}

void ZhuanShengRewardPanel::ShowRewards() {
    RefList<Widget> icons = NewList();
    for (const Reward& reward : Reward::ParseAll(dropReward)) {
        Ref<DropItem> icon = Make<DropItem>(rewardGroup->GetNode());
        icon->Create(reward.ToText());
        // The widgets are collected first because the centring below works on the whole group.
        icons->Add(icon->GetNode()->GetFirstBelow<Widget>());
    }
    UITool::SetWidgetCenter(rewardGroup, icons, true, 10);
}
