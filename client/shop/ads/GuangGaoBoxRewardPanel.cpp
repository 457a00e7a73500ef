/*
 * Plays a box's opening and then shows its rewards. Create stores the rewards and schedules Reveal
 * after `waitTime`; Reveal swaps the effect for the result, where MakeRows builds rows of four and
 * FitToRows then sizes the panel by their number. Closing sets off the cells' flying effect, and
 * removal also takes down two other panels if they are open.
 */
#include "client/shop/ads/GuangGaoBoxRewardPanel.h"

#include "client/core/TimeLine.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/BattleResultBar.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardRows.h"

namespace {
constexpr int InRow = 4, RowHeight = 110;
constexpr float RowX = 290, RowPitch = 105;

struct Layout {
    int height;
    float footY;
    float listY;
};

/// For up to one row, for two, and for more.
constexpr Layout layouts[] = {{535, -30, -310}, {645, -140, -300}, {705, -200, -300}};

void MoveToY(const Ref<Node>& node, float y) { node->Position({node->Position().x, y, 0}); }
}

void GuangGaoBoxRewardPanel::SuperAwake() { AudioManager::instance->PlayYinXiao("43_ReceiveLeiChongReward"); }

void GuangGaoBoxRewardPanel::Remove() {
    // The manager may already be gone when the panel is removed, so it is tested before Panels()
    // is used.
    for (PANEL_ID event : {PANEL_ID::SphinxPanel, PANEL_ID::PandoraPanel})
        if (UIManager::instance && Panels().GetPanelById(event)) Panels().Destroy(event);
}

void GuangGaoBoxRewardPanel::Create(int boxType, std::string drops) {
    dropReward = drops;
    objTenSpr->Active(boxType == GuangGaoPacket::ShiLianChou);
    objHandSpr->Active(boxType == GuangGaoPacket::BaiLianChou);
    const TimeLineCall reveal = Bind(this, &GuangGaoBoxRewardPanel::Reveal);
    // A second Create restarts the wait instead of leaving two reveals scheduled.
    TimeLine::GetInstance()->RemoveTimeEvent(reveal);
    TimeLine::GetInstance()->AddTimeEvent(reveal, waitTime, {}, GetNode());
}

void GuangGaoBoxRewardPanel::Reveal(Value) {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &GuangGaoBoxRewardPanel::Reveal));
    Offers::ShowEither(true, groupShowView, groupBoxEft);
    AudioManager::instance->PlayYinXiao("28_Obtain");
    MakeRows();
    FitToRows();
}

void GuangGaoBoxRewardPanel::MakeRows() {
    Tools::ClearTransFormChild(rewardGroup->GetNode());
    bars->Clear();
    const Ref<List<std::string>> rewards = RewardRows::Merge(dropReward);
    for (int first = 0; first < rewards->Count(); first += InRow) {
        Ref<List<std::string>> entries = NewList();
        // BattleFourResultBar gets four entries even in the last row: six rewards make two rows,
        // the second padded with two empty strings.
        for (int i = first; i < first + InRow; ++i) entries->Add(i < rewards->Count() ? rewards->At(i) : "");
        // The count before adding is the index of the new row, so the rows stand at 0, -105, -210
        // and so on.
        bars->Add(Make<BattleFourResultBar>(rewardGroup->GetNode(), {RowX, -RowPitch * bars->Count(), 0}));
        bars->Last()->Create(entries, false);
    }
}

void GuangGaoBoxRewardPanel::FitToRows() {
    // No rows use the first layout, like one row; three or more use the last, and the growing
    // height of `rewardGroup` takes up the rest.
    const Layout& layout = layouts[std::clamp<int>(bars->Count(), 1, std::size(layouts)) - 1];
    imgZhanDouShengLi->Height(layout.height);
    MoveToY(groupBtm->GetNode(), layout.footY);
    MoveToY(scroller, layout.listY);
    // Three rows give a height of 330.
    rewardGroup->Height(bars->Count() * RowHeight);
    bg->GetNode()->Active(true);
}

void GuangGaoBoxRewardPanel::ClosePanel() {
    // The base class closes first; the effects and the sound follow.
    BasePanel::ClosePanel();
    for (const Ref<BattleFourResultBar>& bar : *bars)
        for (const Ref<DropItem>& cell : *bar->items) cell->ShowFlyEft({});
    AudioManager::instance->PlayYinXiao("4_ReceiveReward");
}
