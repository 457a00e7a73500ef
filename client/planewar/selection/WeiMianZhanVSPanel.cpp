/*
 * Shows the players of both factions in two columns of rows, each with head, name and server. Fill
 * hands a row its player through Create, which switches the row on and draws it. The own faction's
 * list goes to bar1 for TianQi and to bar2 otherwise, and the opponents take the other column.
 */
#include "client/planewar/selection/WeiMianZhanVSPanel.h"

#include "client/arena/wars/WarLook.h"
#include "client/config/StaticServerListPool.h"
#include "client/model/WeiMianZhanData.h"
#include "client/planewar/PlaneWar.h"
#include "client/prelude.h"

std::string WeiMianZhanVSBar::GetServerName(int id) {
    if (id == 0) return "AI";
    Ref<StaticServerListVo> server = PlaneWar::Server(id);
    // Keeps what stands before the first '-': "S7-East" becomes "S7". Without a dash find yields
    // npos, so the whole name stays.
    return server ? server->serverName.substr(0, server->serverName.find('-')) : Tr("dishiwupi0139");
}

void WeiMianZhanVSBar::Create(Ref<WeiMianZhanRoleVo> roleVo) {
    this->roleVo = roleVo;
    GetNode()->Active(true);
    ShowView();
}

void WeiMianZhanVSBar::ShowView() {
    if (!roleVo) return;
    txtName->SetText(Literal(roleVo->roleName));
    txtServer->SetText(GetServerName(roleVo->serverId));
    WarLook::ShowHead(imgIcon, roleVo->tempelateId);
}

void WeiMianZhanVSBar::Reset() {
    imgIcon = GetNode()->Child(0)->Get<Image>();
    txtName = GetNode()->Child(3)->Get<Label>();
    txtServer = GetNode()->Child(4)->Get<Label>();
}

void WeiMianZhanVSPanel::OnStart() {
    WeiMianZhanVSBar::Fill(PlaneWar::IsTianQi() ? bar1 : bar2, PlaneWar::Own()->rolesSelf);
    WeiMianZhanVSBar::Fill(PlaneWar::IsTianQi() ? bar2 : bar1, PlaneWar::Own()->roles);
}
