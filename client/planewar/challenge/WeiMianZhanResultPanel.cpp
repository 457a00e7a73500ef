/*
 * Shows the score of a finished challenge beside the best one, and closes the challenge panel when
 * it is removed itself. Create draws at once, and draws again after the start packets if the data
 * was not loaded yet.
 */
#include "client/planewar/challenge/WeiMianZhanResultPanel.h"

#include "client/model/DataPool.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/planewar/PlaneWar.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"

void WeiMianZhanResultPanel::Create(int scoreHighestToday, int index, int) {
    this->scoreHighestToday = scoreHighestToday;
    this->index = index;
    AudioManager::instance->PlayYinXiao("33_VictoryAndSettlement");
    ShowView({});
    // The challenge may end while the game links again and has no scores yet.
    if (!Data().loadfinished)
        listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &WeiMianZhanResultPanel::ShowView));
}

void WeiMianZhanResultPanel::ShowView(Value) {
    int best = PlaneWar::ScoreAgainst(index);
    txtJiFenNowTime->SetText(std::to_string(PlaneWar::Model()->weiMianBattle->jifen));
    // A best below the old one leaves the label as it is, which happens while the scores are still
    // empty. From 120 to 150 it reads "120=>150".
    Image->GetNode()->Active(best > scoreHighestToday);
    if (best == scoreHighestToday) txtJiFenTop->SetText(std::to_string(best));
    else if (best > scoreHighestToday) txtJiFenTop->SetText(FillMarks("^1=>^2", {scoreHighestToday, best}));
}

void WeiMianZhanResultPanel::Remove() {
    if (UIManager::instance) Panels().Destroy(PANEL_ID::WeiMianZhanTiaoZhanPanel);
}
