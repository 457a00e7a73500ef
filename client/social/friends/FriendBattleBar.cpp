/*
 * Shows a player's formation and power and sends the challenge to spar. The time of the next
 * allowed spar is static, so a challenge from one card holds back all of them.
 */
#include "client/social/friends/FriendBattleBar.h"

#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/PlayerLook.h"
#include "client/ui/PanelId.h"

#include <cmath>

namespace {
constexpr float CoolDownSeconds = 10;
}

float FriendBattleBar::AttackTime = 0;

void FriendBattleBar::OnStart() {
    BaseFriendBar::OnStart();
    OnClick(Bind(this, &FriendBattleBar::Spar), btnBattle);
}

void FriendBattleBar::Create(Value player) {
    // Both fields hold the same record: the base row draws from mydata, this class from roleVo.
    mydata = roleVo = player.As<RoleSimpleInfo>();
    Show({});
}

void FriendBattleBar::Show(Value) {
    BaseFriendBar::Show({});
    if (!roleVo) return;
    btnBattle->Active(Data().friendModel->friends->Contains(roleVo->roleId));
    PlayerLook::ShowHeroes(heros, roleVo->heros);
    txtZhanLi->SetText(Number::ToText(roleVo->zhanli));
}

void FriendBattleBar::Spar(Ref<Node>) {
    if (Data().inFuBenBattle) return Tip(Tr("battle0036") + "! ");
    // The wait is rounded up: 2.7 seconds left are told as 3.
    if (Clock::Time() <= AttackTime) return Tip(Tr("diwupi0037", Number::ToInt(std::ceil(AttackTime - Clock::Time()))));
    Send<FriendPacket>(FriendPacket::QIECUO_BATTLE, roleVo->roleId);
    Panels().Destroy(PANEL_ID::FriendBattlePanel);
    // Set only after a challenge was sent, so a refused click does not lengthen the wait.
    AttackTime = Clock::Time() + CoolDownSeconds;
}
