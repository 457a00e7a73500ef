/*
 * Shows one plot of the block in jieQuModel and turns a click into the step that fits it. A free
 * plot leads to the purchase panel if the player has no home yet, and to a confirmed move if he
 * has one. His own plot closes the street, and another player's asks for a visit. MoveHere notes
 * the old place so that OnHome can tell a finished move from other home messages.
 */
#include "client/home/street/JiaYuanStreetCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanFeiQiuPool.h"
#include "client/config/StaticJiaYuanZhuWuPool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/home/Home.h"
#include "client/home/decoration/JiaYuanZhuangBanStage.h"
#include "client/home/farm/JiaYuanNongTianCell.h"
#include "client/home/street/HomeVisit.h"
#include "client/home/street/JiaYuanBuyConfirmPanel.h"
#include "client/home/street/JiaYuanStreetPanel.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/JieQuModel.h"
#include "client/model/RoleVo.h"
#include "client/net/HomePackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
// The row's icon gets "-0" added for its picture, so "house" becomes "house-0". Without a row the
// picture is cleared, as the cell may still show the one from the block before.
template <class Row>
void ShowMiniature(const Ref<Image>& image, const Ref<Row>& row) {
    if (row) Home::ShowPicture(image, row->icon + "-0");
    else image->SetPicture(nullptr);
}
}

void JiaYuanStreetCell::OnCreate() { OnClick(Bind(this, &JiaYuanStreetCell::BtnClick), GetNode()); }

void JiaYuanStreetCell::Create(int pos) {
    this->pos = pos;
    jieQuRoleVo = Data().jieQuModel->GetJieQuByPos(pos);
    ShowView();
}

void JiaYuanStreetCell::ShowView() {
    // Positions count from 0 but are shown from 1: position 0 reads "1".
    txtPos->SetText(std::to_string(pos + 1));
    groupKong->Active(!jieQuRoleVo);
    groupHouse->Active(static_cast<bool>(jieQuRoleVo));
    // A free plot has no role to read from. Its house group is hidden by now, so what an earlier
    // block left in it does not show.
    if (!jieQuRoleVo) return;
    txtLevel->SetText(HeroLook::LevelText(jieQuRoleVo->homeLevel));
    txtName->SetText(Literal(jieQuRoleVo->roleName));
    for (int i = 0; i < nongTianCells->Count(); ++i) nongTianCells->At(i)->Create(i, jieQuRoleVo);
    ShowMiniature(imgZhuWu, Tables().staticJiaYuanZhuWuPool->GetStaticDataVo(jieQuRoleVo->homeLevel));
    ShowMiniature(imgFengBei, Tables().staticJiaYuanFeiQiuPool->GetStaticDataVo(jieQuRoleVo->feiqiuLevel));
    zhuangban->Create(jieQuRoleVo, Home::YARD);
}

void JiaYuanStreetCell::BtnClick(Ref<Node>) {
    if (!jieQuRoleVo) return ClickFreePlot();
    const std::string& name = jieQuRoleVo->roleName;
    // The own plot is recognised by the role name and needs no request.
    if (name == Data().roleVo->roleName) Panels().Destroy(PANEL_ID::JiaYuanStreetPanel);
    else Confirm(Tr("dishipi0117", Literal(name)), Bind(this, &JiaYuanStreetCell::Visit), name);
}

// A jieIndex of 0 in the home model stands for a player without a home.
void JiaYuanStreetCell::ClickFreePlot() {
    Ref<JieQuModel> block = Data().jieQuModel;
    if (Data().jiaYuanModel->jieIndex != 0)
        Confirm(Tr("dishipi0118", JiaYuanStreetPanel::GetStreetName(block->jieIndex), Literal(block->quName), pos + 1),
                Bind(this, &JiaYuanStreetCell::MoveHere));
    else if (auto purchase = Panels().Open<JiaYuanBuyConfirmPanel>()) purchase->Create(pos);
}

void JiaYuanStreetCell::Visit(Value name) { HomeVisit::Ask(GetNode(), name.Get<std::string>()); }

void JiaYuanStreetCell::MoveHere(Value) {
    Ref<JieQuModel> block = Data().jieQuModel;
    // A move names diamonds as its coin, without the choice that a first purchase offers.
    Send<JieQuPacket>(JieQuPacket::MOVE, block->jieIndex, block->quIndex, "", pos, JiaYuanBuyConfirmPanel::DIAMONDS);
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanStreetCell::OnHome));
    // Still the old place, since the model changes with the answer. OnHome compares against these
    // three values.
    lastJie = Data().jiaYuanModel->jieIndex;
    lastqu = Data().jiaYuanModel->quIndex;
    lastPos = Data().jiaYuanModel->pos;
}

void JiaYuanStreetCell::OnHome(Value) {
    Ref<JiaYuanModel> home = Data().jiaYuanModel;
    // One difference is enough: a move from position 0 to position 3 of the same block changes pos
    // alone. The own block is then asked for, and the panel redraws the cells when it comes.
    if (home->jieIndex != lastJie || home->quIndex != lastqu || home->pos != lastPos)
        JiaYuanStreetPanel::AskForOwnBlock();
}
