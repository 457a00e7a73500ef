/*
 * Compares a player of the own faction with whoever holds the best score against him, each with
 * faction mark, head, server and three teams. SuperAwake gathers the icons from their groups, and
 * Create stores the player and draws both sides. Lineup fills the icons from the record's team
 * lists.
 */
#include "client/planewar/selection/WeiMianZhanXuanBaVSInfoPanel.h"

#include "client/arena/wars/WarLook.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/WeiMianZhanData.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/selection/WeiMianZhanVSPanel.h"
#include "client/planewar/teams/Lineup.h"
#include "client/prelude.h"

namespace {
std::string ServerNote(int id) { return "(" + WeiMianZhanVSBar::GetServerName(id) + ")"; }
}

void WeiMianZhanXuanBaVSInfoPanel::SuperAwake() {
    heros11 = heroGroup11->GetBelow<HeroIcon>();
    heros12 = heroGroup12->GetBelow<HeroIcon>();
    heros13 = heroGroup13->GetBelow<HeroIcon>();
    heros21 = heroGroup21->GetBelow<HeroIcon>();
    heros22 = heroGroup22->GetBelow<HeroIcon>();
    heros23 = heroGroup23->GetBelow<HeroIcon>();
}

void WeiMianZhanXuanBaVSInfoPanel::Create(Ref<WeiMianZhanRoleVo> roleVo) {
    this->roleVo = roleVo;
    ShowView();
}

void WeiMianZhanXuanBaVSInfoPanel::ShowView() {
    txtJiFen->SetText(Tr("dishiwupi0140") + "：" + std::to_string(roleVo->jifenZuiJia));
    // The sides belong to opposite factions, so one flag settles four marks: for TianQi, side 1
    // shows TianQi and side 2 FeiLun.
    for (const Ref<Node>& mark : {objTianQi1, objFeiLun2}) mark->Active(PlaneWar::IsTianQi());
    for (const Ref<Node>& mark : {objFeiLun1, objTianQi2}) mark->Active(!PlaneWar::IsTianQi());
    txtName1->SetText(Literal(roleVo->roleName));
    txtServer1->SetText(ServerNote(roleVo->serverId));
    WarLook::ShowHead(headIcon1, roleVo->tempelateId);
    Lineup::Of(roleVo)->Show(heros11, heros12, heros13);
    ShowRecordHolder();
}

void WeiMianZhanXuanBaVSInfoPanel::ShowRecordHolder() {
    // An empty name means that nobody holds a record. The head is then hidden and fixed texts
    // replace name and server.
    bool held = !roleVo->roleNameZuiJia.empty();
    headIcon2->GetNode()->Active(held);
    WarLook::ShowHead(headIcon2, roleVo->tempelateIdZuiJia);
    txtName2->SetText(held ? Literal(roleVo->roleNameZuiJia) : Tr("dishiwupi0141"));
    txtServer2->SetText(held ? ServerNote(roleVo->serverIdZuiJia) : Tr("dishiwupi0142"));
    // Runs without a holder too, since Show sets each icon and thereby replaces what an earlier
    // player left there.
    Lineup::OfBest(roleVo)->Show(heros21, heros22, heros23);
}
