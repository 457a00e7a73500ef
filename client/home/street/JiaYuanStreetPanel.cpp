/*
 * Shows one block of a street at a time and sends the requests that lead to another. Whether the
 * player's own block, a free plot or a typed name is asked for, ShowView redraws from jieQuModel
 * when RESPONSE_JIEQU arrives. nowStreetIndex is shared by both directions: choosing a street sets
 * it for the next request, and a block that arrives sets it to its own street.
 */
#include "client/home/street/JiaYuanStreetPanel.h"

#include "client/config/CellForms.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/home/street/JiaYuanStreetCell.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/JieQuModel.h"
#include "client/net/HomePackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/ui/InputField.h"

namespace {
constexpr const char* streetKeys[] = {"dishipi0119", "dishipi0120", "dishipi0121", "dishipi0122"};
constexpr int streets = std::size(streetKeys);
}

void JiaYuanStreetNameBar::Create(Value data) {
    id = data.Convert<int>();
    txtName->SetText(JiaYuanStreetPanel::GetStreetName(id));
}

// The bar does not know the panel: its id travels as an event that ChooseStreet hears.
void JiaYuanStreetNameBar::BtnClick(Ref<Node>) { Events().CallEvent(GameEventTypeDefine::SCROLL_BAR_CLICK, id); }

std::string JiaYuanStreetPanel::GetStreetName(int index) {
    // Streets count from 1 and the keys from 0, so street 1 takes streetKeys[0] and street 4 takes
    // streetKeys[3]. Numbers such as 0 or 5 get the fallback text instead of reading outside the
    // array.
    return index >= 1 && index <= streets ? Tr(streetKeys[index - 1]) : "垃圾街";
}

void JiaYuanStreetPanel::AskForOwnBlock() {
    Ref<JiaYuanModel> home = Data().jiaYuanModel;
    Send<JieQuPacket>(JieQuPacket::SEARCH_TARGET, home->jieIndex, home->quIndex, home->quName);
}

void JiaYuanStreetPanel::OnStart() {
    OnClick(Bind(this, &JiaYuanStreetPanel::BtnClick), btnGo, btnStreetName, btnCloseScroller, btnGoEmpty);
    for (int street = 1; street <= streets; ++street)
        scroller->AddChild("UI/JiaYuanPanel/JiaYuanStreetPanel/JiaYuanStreetNameBar", street);
    scroller->Init();
    groupStreetName->Active(false);
    ResetToBeginning();  // a plot cannot be bought before its block is known
    // The listeners are added before AskForFirstBlock, so the first answer finds them in place.
    listening.Add(GameEventTypeDefine::SCROLL_BAR_CLICK, Bind(this, &JiaYuanStreetPanel::ChooseStreet));
    listening.Add(Opcodes::RESPONSE_JIEQU, Bind(this, &JiaYuanStreetPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &JiaYuanStreetPanel::OnLinked));
    // Without a home there is no street to name yet; the first one stands in until a block
    // arrives.
    if (Data().jiaYuanModel->jieIndex == 0) txtStreetName->SetText(GetStreetName(1));
    AskForFirstBlock();
}

// A player without a home is sent to a random street from 1 to 4 to look for a plot; the upper
// bound of 5 is exclusive.
void JiaYuanStreetPanel::AskForFirstBlock() {
    if (Data().jiaYuanModel->jieIndex != 0) AskForOwnBlock();
    else Send<JieQuPacket>(JieQuPacket::FIND_BUY_POS, Random::Int(1, streets + 1));
}

/// The answer may be lost with the link.
void JiaYuanStreetPanel::OnLinked(Value) {
    // Once a block has been shown, a new link must not pull the player away from the one he is
    // looking at.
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
        // Undoes the hiding by ResetToBeginning.
        streetCell->At(pos)->GetNode()->Active(true);
        streetCell->At(pos)->Create(pos);
    }
}

void JiaYuanStreetPanel::ResetToBeginning() {
    txtBlock->SetText("");
    for (const Ref<JiaYuanStreetCell>& plot : *streetCell) plot->GetNode()->Active(false);
}

void JiaYuanStreetPanel::BtnClick(Ref<Node> clicked) {
    // The last branch serves two buttons: btnStreetName opens the list of streets,
    // btnCloseScroller closes it.
    if (clicked == btnGo) Search();
    else if (clicked == btnGoEmpty) Send<JieQuPacket>(JieQuPacket::FIND_LARGE_POS, nowStreetIndex);
    else groupStreetName->Active(clicked == btnStreetName);
}

void JiaYuanStreetPanel::ChooseStreet(Value index) {
    // An event whose value is not an int is ignored, as Get needs that type.
    if (!index.Is<int>()) return;
    // Choosing sends nothing. It sets the street for the next Search or btnGoEmpty.
    nowStreetIndex = index.Get<int>();
    groupStreetName->Active(false);
    txtStreetName->SetText(GetStreetName(nowStreetIndex));
}

void JiaYuanStreetPanel::Search() {
    std::string name = inputBlock->GetValue();
    if (name.empty()) return Tip(Tr("dishierpi0034"));
    // The block on show is not asked for again.
    if (nowStreetIndex == Data().jieQuModel->jieIndex && name == Data().jieQuModel->quName) return;
    // The block is given by its name, with 0 for its number; AskForOwnBlock sends both.
    Send<JieQuPacket>(JieQuPacket::SEARCH_TARGET, nowStreetIndex, 0, name);
}
