/*
 * Lists the own faction's players with the best score made against each, and opens the details of
 * one on a click. The panel requests new data, draws at once from what the model holds, and draws
 * again when the response arrives. Fill gives the rows their players.
 */
#include "client/planewar/selection/WeiMianZhanXuanBaVSPanel.h"

#include "client/model/WeiMianZhanData.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/selection/WeiMianZhanXuanBaVSInfoPanel.h"
#include "client/prelude.h"

void WeiMianZhanXuanBaVSBar::OnStart() { OnClick(Bind(this, &WeiMianZhanXuanBaVSBar::BtnClick), btnZuiJia); }

void WeiMianZhanXuanBaVSBar::ShowView() {
    // Rows beyond the list never receive a player, so drawing and clicking both check for one.
    if (!roleVo) return;
    WeiMianZhanVSBar::ShowView();
    objTianQi->Active(PlaneWar::IsTianQi());
    objFeiLun->Active(!PlaneWar::IsTianQi());
    txtJiFen->SetText(std::to_string(roleVo->jifenZuiJia));
}

void WeiMianZhanXuanBaVSBar::BtnClick(Ref<Node>) {
    if (!roleVo) return;
    if (auto details = Panels().Open<WeiMianZhanXuanBaVSInfoPanel>()) details->Create(roleVo);
}

void WeiMianZhanXuanBaVSBar::Reset() {
    // Replaces the base binding entirely, because this row orders its children differently: the
    // head is child 1 here and child 0 there.
    Ref<Node> row = GetNode();
    imgIcon = row->Child(1)->Get<Image>();
    txtName = row->Child(2)->Get<Label>();
    txtServer = row->Child(3)->Get<Label>();
    btnZuiJia = row->Child(5);
    txtJiFen = row->Child(6)->Get<Label>();
    objTianQi = row->Child(8);
    objFeiLun = row->Child(9);
}

void WeiMianZhanXuanBaVSPanel::OnStart() {
    Send<WeiMianZhanDataPacket>();
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_DATA, Bind(this, &WeiMianZhanXuanBaVSPanel::ShowView));
    ShowView({});
}

void WeiMianZhanXuanBaVSPanel::ShowView(Value) {
    WeiMianZhanVSBar::Fill(bars, PlaneWar::Own()->rolesSelf);
    txtZhenYing->SetText(Tr(PlaneWar::IsTianQi() ? "dishiwupi0143" : "dishiwupi0144"));
}
