/*
 * Shows how an arena battle ended. OnStart wires the buttons, draws score and tier through
 * ShowScore and fills in the reward count, while ShowInfo takes the fighters for the damage view.
 * Win or loss is read from the score, compared with the one that PVPChallengeBar stored before the
 * fight. Closing destroys the battle panel and raises PVPResultPanelClose, on which PVPPanel
 * checks for a new tier.
 */
#include "client/arena/ladder/PVPResultPanel.h"

#include "client/arena/ladder/ArenaLook.h"
#include "client/arena/ladder/PVPPanel.h"
#include "client/arena/wars/WarLook.h"
#include "client/battle/results/BossBattleDamagePanel.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"

void PVPResultPanel::ShowInfo(RefList<BattleHero> role) {
    this->role = role;
    // Without fighters the damage view would have nothing to list, so its button is hidden.
    btnInfo->Active(!role->IsEmpty());
}

void PVPResultPanel::OnStart() {
    OnClick(Bind(this, &PVPResultPanel::ClickBtn), btnInfo, btnOK);
    ShowScore({});
    // A fight may end while the game links again and has no score yet.
    if (!Data().loadfinished) listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &PVPResultPanel::ShowScore));

    dropReward = Data().tipData->param2;
    std::vector<Reward> totals = ArenaLook::Totals(dropReward);
    // back() needs at least one entry, so the label is left alone when no reward remains after the
    // filtering.
    if (!totals.empty()) txtCoinNum->SetText(std::to_string(totals.back().count));
}

void PVPResultPanel::ShowScore(Value) {
    int score = Data().roleVo->jjJifen;
    txtJiFen->SetText(WarLook::ScoreText(score, PVPPanel::lastJiFen));
    txtAdd->SetText("");
    ArenaLook::ShowTier(imgRank, txtDuanWei, ArenaLook::TierOf(score));

    // Only a higher score is a win: 1000 before and 1015 now wins, 1000 and 1000 shows the loss.
    bool won = score > Data().lastPVPJifen;
    groupWin->Active(won);
    groupFail->Active(!won);
    if (won) AudioManager::instance->PlayYinXiao("33_VictoryAndSettlement");
}

void PVPResultPanel::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnOK || clicked->Name() == "btnGet") return ClickCloseBg(clicked);
    if (clicked != btnInfo) return;
    if (auto damage = Panels().Open<BossBattleDamagePanel>()) damage->CreateInfo(role);
}

void PVPResultPanel::ClosePanel() {
    Panels().Destroy(PANEL_ID::BattlePanel2);
    Events().CallEvent(GameEventTypeDefine::PVPResultPanelClose, {});
}
