/*
 * Shows what a request brought until the player closes it, then lets the icons fly. A new panel
 * reads the last result in SuperAwake through ShowView, while ShowResult appends to a panel that
 * is already open. Both ways end in ShowRewards, which merges the whole of dropReward, builds the
 * rows anew and fits the frame to their number.
 */
#include "client/ui/rewards/GetRewardPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/popups/BuyPanel.h"
#include "client/ui/rewards/BattleResultBar.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardRows.h"

#include <algorithm>

void GetRewardPanel::SuperAwake() {
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &GetRewardPanel::SuccessTip));
    txtJiaYuanJingYan->GetNode()->Active(false);
    ShowView();
    AudioManager::instance->PlayYinXiao("28_Obtain");
}

void GetRewardPanel::DirectShowView() { ShowView(); }

/// A repeated call shows the current result in place of the last one.
void GetRewardPanel::ShowView() {
    txtItemNum->GetNode()->Active(false);
    dropReward = Data().tipData->param2;
    ShowRewards();
}

void GetRewardPanel::ShowResult() {
    Ref<Node> open = Panels().GetPanelById(PANEL_ID::GetRewardPanel);
    if (!open) {
        // Nothing is appended here, because SuperAwake reads the same result itself; adding it too
        // would show it twice.
        Panels().Create(PANEL_ID::GetRewardPanel);
        return;
    }
    Ref<GetRewardPanel> panel = open->Get<GetRewardPanel>();
    panel->dropReward += "#" + Data().tipData->param2;
    panel->ShowRewards();
}

void GetRewardPanel::ShowRewards() {
    const char* quizBox = BuyPanel::datiboxType == 4400001   ? "dishiwupi0251"
                          : BuyPanel::datiboxType == 4400002 ? "dishiwupi0252"
                                                             : nullptr;
    if (quizBox) {
        txtItemNum->GetNode()->Active(true);
        txtItemNum->SetText(Tr(quizBox, BuyPanel::datiboxNum));
    }
    // Clearing these ties the quiz text to one result. A label already switched on stays until
    // ShowView hides it, so a result that joins does not take it away.
    BuyPanel::datiboxType = BuyPanel::datiboxNum = 0;

    Ref<List<std::string>> merged = RewardRows::Merge(dropReward);
    rewardNum = merged->Count();
    // Merging can change both the number and the content of the rows, so the old ones are replaced
    // as a whole.
    for (const Ref<BattleResultBar>& bar : *bars) bar->GetNode()->Destroy();
    bars = RewardRows::Show(merged, "UI/BattlePanel/ResultPanel/BattleResultBar1", rewardGroup->GetNode(), false);

    struct Layout {
        int title;
        float bottom, scroller;
    };
    static constexpr Layout layouts[] = {{535, -30, -310}, {535, -30, -310}, {645, -140, -300}, {705, -200, -300}};
    // The row count is the index: none or one gives a title height of 535, two give 645, and three
    // or more share 705. Only rewardGroup below keeps growing with further rows.
    const Layout& layout = layouts[std::min(bars->Count(), 3)];
    imgZhanDouShengLi->Height(layout.title);
    groupBtm->Position({0, layout.bottom, 0});
    scroller->Position({0, layout.scroller, 0});
    rewardGroup->Height(bars->Count() * RewardRows::Step);
    bg->GetNode()->Active(true);

    // Once ShowLaXiangNum has set the flag, later refreshes show the line too. Its number counts
    // merged entries, not the amounts in them.
    txtLaXiangNum->GetNode()->Active(laxiangBl);
    txtLaXiangNum->SetText(Tr("diqipi0159", rewardNum));
}

void GetRewardPanel::ShowLaXiangNum() {
    laxiangBl = true;
    ShowRewards();
}

void GetRewardPanel::SuccessTip(Value) {
    const ResponseSuccessData& result = *Data().tipData;
    // Other results leave the line hidden, as SuperAwake set it.
    if (result.successType != 26 || result.param1 != 3) return;
    txtJiaYuanJingYan->GetNode()->Active(true);
    txtJiaYuanJingYan->SetText(Tr("dishiwupi0250") + result.param2);
}

void GetRewardPanel::ClosePanel() {
    BasePanel::ClosePanel();
    // Cells without an entry are passed over by ShowFlyEft, so a row with three rewards starts
    // three flights.
    for (const Ref<BattleResultBar>& bar : *bars)
        for (const Ref<DropItem>& item : *bar->items) item->ShowFlyEft({});
    AudioManager::instance->PlayYinXiao("4_ReceiveReward");
}

void GetRewardPanel::Remove() {
    listening.RemoveAll();
    // Listeners hear of the closing before the three panels below are destroyed.
    Events().CallEvent(GameEventTypeDefine::PnClose, Ref<GetRewardPanel>(this));
    for (PANEL_ID waiting : {PANEL_ID::SphinxPanel, PANEL_ID::PandoraPanel, PANEL_ID::YuanZhengBattleInfoPanel})
        Panels().Destroy(waiting);
}
