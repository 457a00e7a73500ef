#include "client/home/street/JiaYuanStreetPanel.h"

#include "client/config/CellForms.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanFeiQiuPool.h"
#include "client/config/StaticJiaYuanZhuWuPool.h"
#include "client/core/Notch.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/home/Home.h"
#include "client/home/decoration/JiaYuanZhuangBanStage.h"
#include "client/home/farm/JiaYuanNongTianCell.h"
#include "client/home/street/HomeVisit.h"
#include "client/home/street/JiaYuanBuyConfirmPanel.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/JieQuModel.h"
#include "client/model/RoleVo.h"
#include "client/net/HomePackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/ui/InputField.h"

namespace {
template <class Row>
void ShowMiniature(const Ref<Image>& image, const Ref<Row>& row) {
    if (row) Home::ShowPicture(image, row->icon + "-0");
    else image->SetPicture(nullptr);
}

constexpr const char* streetKeys[] = {"dishipi0119", "dishipi0120", "dishipi0121", "dishipi0122"};
constexpr int streets = std::size(streetKeys);
}

void JiaYuanStreetCell::OnCreate() { OnClick(Bind(this, &JiaYuanStreetCell::BtnClick), GetNode()); }

void JiaYuanStreetCell::Create(int pos) {
    this->pos = pos;
    jieQuRoleVo = Data().jieQuModel->GetJieQuByPos(pos);
    ShowView();
}

void JiaYuanStreetCell::ShowView() {
    txtPos->SetText(std::to_string(pos + 1));
    groupKong->Active(!jieQuRoleVo);
    groupHouse->Active(static_cast<bool>(jieQuRoleVo));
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
    if (name == Data().roleVo->roleName) Panels().Destroy(PANEL_ID::JiaYuanStreetPanel);
    else Confirm(Tr("dishipi0117", Literal(name)), Bind(this, &JiaYuanStreetCell::Visit), name);
}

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
    Send<JieQuPacket>(JieQuPacket::MOVE, block->jieIndex, block->quIndex, "", pos, JiaYuanBuyConfirmPanel::DIAMONDS);
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanStreetCell::OnHome));
    lastJie = Data().jiaYuanModel->jieIndex;
    lastqu = Data().jiaYuanModel->quIndex;
    lastPos = Data().jiaYuanModel->pos;
}

void JiaYuanStreetCell::OnHome(Value) {
    Ref<JiaYuanModel> home = Data().jiaYuanModel;
    if (home->jieIndex != lastJie || home->quIndex != lastqu || home->pos != lastPos)
        JiaYuanStreetPanel::AskForOwnBlock();
}

void JiaYuanStreetNameBar::Create(Value data) {
    id = data.Convert<int>();
    txtName->SetText(JiaYuanStreetPanel::GetStreetName(id));
}

void JiaYuanStreetNameBar::BtnClick(Ref<Node>) { Events().CallEvent(GameEventTypeDefine::SCROLL_BAR_CLICK, id); }

std::string JiaYuanStreetPanel::GetStreetName(int index) {
    return index >= 1 && index <= streets ? Tr(streetKeys[index - 1]) : "垃圾街";
}

void JiaYuanStreetPanel::AskForOwnBlock() {
    Ref<JiaYuanModel> home = Data().jiaYuanModel;
    Send<JieQuPacket>(JieQuPacket::SEARCH_TARGET, home->jieIndex, home->quIndex, home->quName);
}

void JiaYuanStreetPanel::OnStart() {
    Notch::Apply(Notch::StoredHeight(), notchField);
    OnClick(Bind(this, &JiaYuanStreetPanel::BtnClick), btnGo, btnStreetName, btnCloseScroller, btnGoEmpty);
    for (int street = 1; street <= streets; ++street)
        scroller->AddChild("UI/JiaYuanPanel/JiaYuanStreetPanel/JiaYuanStreetNameBar", street);
    scroller->Init();
    groupStreetName->Active(false);
    ResetToBeginning();  // a plot cannot be bought before its block is known
    listening.Add(GameEventTypeDefine::SCROLL_BAR_CLICK, Bind(this, &JiaYuanStreetPanel::ChooseStreet));
    listening.Add(Opcodes::RESPONSE_JIEQU, Bind(this, &JiaYuanStreetPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &JiaYuanStreetPanel::OnLinked));
    if (Data().jiaYuanModel->jieIndex == 0) txtStreetName->SetText(GetStreetName(1));
    AskForFirstBlock();
}

void JiaYuanStreetPanel::AskForFirstBlock() {
    if (Data().jiaYuanModel->jieIndex != 0) AskForOwnBlock();
    else Send<JieQuPacket>(JieQuPacket::FIND_BUY_POS, Random::Int(1, streets + 1));
}

/// The answer may be lost with the link.
void JiaYuanStreetPanel::OnLinked(Value) {
    if (!shown) AskForFirstBlock();
}

void JiaYuanStreetPanel::ShowView(Value) {
    shown = true;
    Ref<JieQuModel> block = Data().jieQuModel;
    nowStreetIndex = block->jieIndex;
    txtStreetName->SetText(GetStreetName(nowStreetIndex));
    txtBlock->SetText(Tr("dishipi0123", GetStreetName(nowStreetIndex), Literal(block->quName)));
    inputBlock->SetValue(block->quName);
    for (int pos = 0; pos < streetCell->Count(); ++pos) {
        streetCell->At(pos)->GetNode()->Active(true);
        streetCell->At(pos)->Create(pos);
    }
}

void JiaYuanStreetPanel::ResetToBeginning() {
    txtBlock->SetText("");
    for (const Ref<JiaYuanStreetCell>& plot : *streetCell) plot->GetNode()->Active(false);
}

void JiaYuanStreetPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnGo) Search();
    else if (clicked == btnGoEmpty) Send<JieQuPacket>(JieQuPacket::FIND_LARGE_POS, nowStreetIndex);
    else groupStreetName->Active(clicked == btnStreetName);
}

void JiaYuanStreetPanel::ChooseStreet(Value index) {
    if (!index.Is<int>()) return;
    nowStreetIndex = index.Get<int>();
    groupStreetName->Active(false);
    txtStreetName->SetText(GetStreetName(nowStreetIndex));
}

void JiaYuanStreetPanel::Search() {
    std::string name = inputBlock->GetValue();
    if (name.empty()) return Tip(Tr("dishierpi0034"));
    if (nowStreetIndex == Data().jieQuModel->jieIndex && name == Data().jieQuModel->quName) return;
    Send<JieQuPacket>(JieQuPacket::SEARCH_TARGET, nowStreetIndex, 0, name);
}
