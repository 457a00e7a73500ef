/*
 * Draws the reward for yazhuWinCount won bets and claims it on a touch. Nothing about its progress
 * is kept here: rewardIds in the model tells what was claimed, and yazhuWinNum what is reached.
 * ClickBtn tests claimed before reached, because a claimed box is normally a reached one too.
 */
#include "client/pve/moni/MoNiZhanRewardBox.h"

#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/MoNiZhanModel.h"
#include "client/model/PackageModel.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/moni/MoNiZhanPanel.h"
#include "client/ui/popups/BuyPanel.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

void MoNiZhanRewardBox::OnCreate() {
    OnClick(Bind(this, &MoNiZhanRewardBox::ClickBtn), GetNode());
    dropItem->IgnoreTouches();
}

void MoNiZhanRewardBox::Create(std::string reward) {
    staticVo = reward;
    Show();
}

bool MoNiZhanRewardBox::IsClaimed() { return Data().moNiZhanModel->rewardIds->Contains(yazhuWinCount); }

bool MoNiZhanRewardBox::IsReached() { return Data().moNiZhanModel->yazhuWinNum >= yazhuWinCount; }

void MoNiZhanRewardBox::Show() {
    std::vector<Reward> rewards = Reward::ParseAll(staticVo);
    if (rewards.empty()) return;
    // A redraw ends the wait for an answer, so the box can send a claim again.
    claiming.Close();
    dropItem->Create(rewards.front().ToText());
    if (dropItem->itemType != ResourceType::DROP_HERO)
        dropItem->txtName->SetText(Tr("dishierpi0032", rewards.front().Name(), dropItem->txtNum->GetText()));
    AITool::SetImgGrey(dropItem->GetNode(), IsClaimed());
    objKeLingQu->Active(IsReached() && !IsClaimed());
}

void MoNiZhanRewardBox::ClickBtn(Ref<Node>) {
    if (IsClaimed()) return Tip(Tr("diqipi0085"));
    if (!IsReached()) return ShowDetails();
    // Keeps a second touch from sending the claim twice while the first is still open.
    if (!claiming.TryOpen()) return;
    Send<MoNiZhanPacket>(MoNiZhanPacket::GETREWARD, 0, yazhuWinCount);
    MoNiZhanPanel::ifShuaXin = true;
}

void MoNiZhanRewardBox::ShowDetails() {
    if (dropItem->itemType != ResourceType::DROP_COMMONITEM) return dropItem->BtnClick(dropItem->GetNode());
    // BuyPanel describes a package entry, so one is made just for this. It is not from the
    // player's package, which is why the use option is hidden.
    Ref<PackageVo> item = New<PackageVo>();
    item->recordId = dropItem->itemId;
    item->num = 1;
    if (Ref<BuyPanel> details = BuyPanel::About(item)) details->HideUse();
}
