/*
 * Fills the popup of a tower floor with rewards and enemies and sends the fight from it. Create
 * stores the floor and draws everything, while RESPONSE_WUJING refreshes just the button. The wait
 * for a sent fight is shared with WuJinPanel through its Attacking flag.
 */
#include "client/pve/dungeon/WuJinInfo.h"

#include "client/config/StaticEnemyConfigVo.h"
#include "client/config/StaticWuJinPool.h"
#include "client/core/OpenRequest.h"
#include "client/core/constants/ResourceType.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/LaoQuVo.h"
#include "client/model/TianFuModel.h"
#include "client/model/WuJingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/pve/dungeon/WuJinPanel.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

namespace {
// Kept outside the popup, so that closing and opening it again does not forget a fight already
// sent.
OpenRequest fight;

// Raises tower coins and role experience by the player's bonuses, and returns other rewards
// unchanged.
Reward WithBonus(Reward reward) {
    if (reward.type == ResourceType::DROP_WUJINGBI)
        reward.count = Challenge::Raised(reward.count, Data().tianfuModel->wjbchanchu_percent);
    else if (reward.type == ResourceType::DROP_ROLE_EXP)
        reward.count = Challenge::Raised(reward.count, Data().laoquVo->addExp);
    return reward;
}
}

void WuJinInfo::OnStart() {
    OnClick(Bind(this, &WuJinInfo::BtnClick), btnChallenge);
    listening.Add(Opcodes::RESPONSE_WUJING, Bind(this, &WuJinInfo::ShowButton));
}

void WuJinInfo::Create(Ref<StaticWuJinVo> floor) {
    staticVo = floor;
    ShowView();
}

void WuJinInfo::ShowView() {
    if (!staticVo) return;
    txtLevel->SetText(std::to_string(staticVo->level));
    std::vector<Reward> rewards = Reward::ParseAll(staticVo->firstDrop);
    // The loop runs over the icons, not the rewards: icons left over get an empty text, which
    // replaces what an earlier floor put there.
    for (int i = 0; i < drops->Count(); ++i)
        drops->At(i)->Create(i < std::ssize(rewards) ? WithBonus(rewards[i]).ToText() : "");
    for (int i = 0; i < enemyIcons->Count(); ++i) {
        if (i < staticVo->enemys->Count())
            HeroLook::ShowTemplate(enemyIcons->At(i), staticVo->enemys->At(i)->enemyHeroId);
        else enemyIcons->At(i)->CreateRankIcon(nullptr);
    }
    ShowButton({});
}

void WuJinInfo::ShowButton(Value) {
    if (!WuJinPanel::Attacking) fight.Close();
    btnChallenge->Active(staticVo && staticVo->level == Data().wuJingModel->level + 1);
}

void WuJinInfo::BtnClick(Ref<Node>) {
    // Both the flag and the open request are needed to refuse. Once WuJinPanel clears Attacking, a
    // touch may send again even if this request was not closed yet.
    if (WuJinPanel::RefusesFight(Tr("dishiwupi0122")) || (WuJinPanel::Attacking && fight.IsOpen())) return;
    WuJinPanel::SendFight(Tr("dishiwupi0123") + std::to_string(Data().wuJingModel->level));
    WuJinPanel::Attacking = true;
    fight.Open();
}
