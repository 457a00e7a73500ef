/*
 * Shows the end of an arena season: the former tier and score beside the current ones, and the
 * reward as icons. OnStart leads to Show, which reads the shared models; the button sends the
 * claim and destroys the panel.
 */
#include "client/arena/ladder/PVPSeasonResultPanel.h"

#include "client/arena/ladder/ArenaLook.h"
#include "client/model/DataPool.h"
#include "client/model/JjcModel.h"
#include "client/model/RoleVo.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/DropItem.h"

namespace {
constexpr float IconScale = 0.9f;
}

void PVPSeasonResultPanel::OnStart() {
    AudioManager::instance->PlayYinXiao("33_VictoryAndSettlement");
    OnClick(Bind(this, &PVPSeasonResultPanel::ClickBtn), btnGet);
    Show();
}

void PVPSeasonResultPanel::Show() {
    BasePanel::Show();
    int last = Data().jjcModel->lastJiFen, now = Data().roleVo->jjJifen;
    ArenaLook::ShowTier(imgRank0, imgRankName0, ArenaLook::TierOf(last));
    txtJiFen0->SetText(std::to_string(last));
    ArenaLook::ShowTier(imgRank1, imgRankName1, ArenaLook::TierOf(now));
    txtJiFen1->SetText(std::to_string(now));
    // Show can run again with the same reward, so the icons are rebuilt only when the string
    // differs from the one last drawn.
    if (dropReward != Data().jjcModel->jjcReward) ShowRewards();
}

void PVPSeasonResultPanel::ShowRewards() {
    dropReward = Data().jjcModel->jjcReward;
    Ref<Node> group = rewardGroup->GetNode();
    // Icons of an earlier reward would otherwise stand among the new ones.
    Tools::ClearTransFormChild(group);
    for (const Reward& reward : ArenaLook::Totals(dropReward)) {
        Ref<DropItem> icon = Make<DropItem>(group);
        icon->GetNode()->Scale({IconScale, IconScale, IconScale});
        icon->Create(reward.ToText());
    }
}

void PVPSeasonResultPanel::ClickBtn(Ref<Node>) {
    Send<JjcPacket>("", JjcPacket::JJC_REWARD);
    // The panel goes at once, without waiting for the server's answer to the claim.
    Panels().DestroyInt(intPanelId);
}
