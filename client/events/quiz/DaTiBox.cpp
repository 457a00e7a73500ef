/*
 * Shows one quiz chest and claims its reward. Create stores the chest's number and Show uses it to
 * pick an entry of the table below, which names the matching fields in the quiz rules and in the
 * player's model. From these come the target and the claimed flag that IsDue and ClickBtn rely on,
 * so Show has to run again after the model changes.
 */
#include "client/events/quiz/DaTiBox.h"

#include "client/config/StaticDaTiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/forms/AITool.h"
#include "client/model/DaTiModel.h"
#include "client/model/DataPool.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"
#include "engine/ui/TouchArea.h"

namespace {
struct Chest {
    int StaticDaTiVo::*target;
    std::string StaticDaTiVo::*reward;
    bool DaTiModel::*claimed;
};

// The position matters: chest 3 reads chests[2], hence jifen3, jifenReward3 and reward3.
constexpr Chest chests[] = {{&StaticDaTiVo::jifen1, &StaticDaTiVo::jifenReward1, &DaTiModel::reward1},
                            {&StaticDaTiVo::jifen2, &StaticDaTiVo::jifenReward2, &DaTiModel::reward2},
                            {&StaticDaTiVo::jifen3, &StaticDaTiVo::jifenReward3, &DaTiModel::reward3},
                            {&StaticDaTiVo::jifen4, &StaticDaTiVo::jifenReward4, &DaTiModel::reward4},
                            {&StaticDaTiVo::jifen5, &StaticDaTiVo::jifenReward5, &DaTiModel::reward5}};
}

void DaTiBox::OnStart() { OnClick(Bind(this, &DaTiBox::ClickBtn), box); }

void DaTiBox::Create(int chest) {
    id = chest;
    Show();
}

void DaTiBox::Show() {
    // Switched off before the range check, so a box with an invalid number does not glow.
    eft->Active(false);
    if (id < 1 || id > std::ssize(chests)) return;
    const Chest& chest = chests[id - 1];
    const StaticDaTiVo& rules = *Tables().staticDaTiPool->GetStaticDataVo();
    target = rules.*chest.target;
    hadGetReward = (*Data().datiModel).*chest.claimed;
    // The claim stays open until the model confirms it, which blocks repeated requests in between.
    if (hadGetReward) claiming.Close();
    dropItem->Create(rules.*chest.reward);
    AITool::SetImgGrey(dropItem->GetNode(), hadGetReward);
    if (txtTarget) txtTarget->SetText(Number::ToText(target));
    // A claimed chest stays enabled so that a tap can still show the tip.
    box->Enabled(hadGetReward || IsDue());
    eft->Active(IsDue());
}

bool DaTiBox::IsDue() { return !hadGetReward && Data().datiModel->jifen >= target; }

void DaTiBox::ClickBtn(Ref<Node>) {
    if (hadGetReward) Tip(Tr("diqipi0085"));
    else if (IsDue() && claiming.TryOpen()) Send<DaTiPacket>(DaTiPacket::OPERATE_GET_REWARD, id);
}
