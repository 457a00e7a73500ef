/*
 * Lists the past bets with their total gain, and shows the progress towards the three reward
 * boxes. SuperAwake draws once, and each RESPONSE_MONIZHAN draws everything again from the model,
 * not from the message.
 */
#include "client/pve/moni/MoNiZhanRewardPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticMoNiZhanRewardPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/MoNiZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/pve/moni/MoNiZhanRewardBox.h"
#include "client/ui/lists/SelfScrollView.h"
#include "engine/assets/Template.h"

namespace {
// The wins that the last box asks for; the progress bar is measured against it.
constexpr int LastMilestone = 5;
}

void MoNiZhanRewardPanel::SuperAwake() {
    listening.Add(Opcodes::RESPONSE_MONIZHAN, Bind(this, &MoNiZhanRewardPanel::Show));
    Show(Value());
}

void MoNiZhanRewardPanel::Show(Value) {
    ListBets();
    int wins = Data().moNiZhanModel->yazhuWinNum;
    progress->FillAmount(HeroLook::Share(wins, LastMilestone));
    txtSucPut->SetText(std::to_string(wins));
    Ref<StaticMoNiZhanRewardVo> rewards = Tables().staticMoNiZhanRewardPool->GetStaticDataVo();
    if (!rewards) return;
    // Create passes only the reward. Each box compares the wins with its own yazhuWinCount, which
    // has to match the order used here.
    boxes->At(0)->Create(rewards->reward1);
    boxes->At(1)->Create(rewards->reward3);
    boxes->At(2)->Create(rewards->reward5);
}

void MoNiZhanRewardPanel::ListBets() {
    RefList<MoNiZhanLogVo> bets = Data().moNiZhanModel->logs;
    Ref<Template> row =
        Cast<Template>(ResourceManager::instance->StartLoadResource("UI/MoNiZhanPanel/MoNiZhanRewardBar"));
    int64_t gained = 0;
    scroller->Remove();
    for (const Ref<MoNiZhanLogVo>& bet : *bets) {
        // Lost stakes are not subtracted: 100 won and 50 lost add up to 100.
        if (bet->winCamp == bet->yazhuCamp) gained += bet->yazhuNum;
        scroller->AddChild(row, bet, {});
    }
    txtZongShouYi->SetText(Number::ToText(gained));
    objEmpty->Active(bets->IsEmpty());
}
