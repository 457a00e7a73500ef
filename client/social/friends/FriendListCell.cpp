/*
 * Draws a friend's row and turns its buttons into events, packets or panels. The base class draws
 * the record first, then a stored note replaces the name on the label. The buttons go on using the
 * record's own name and id.
 */
#include "client/social/friends/FriendListCell.h"

#include "client/core/constants/ChatDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/model/FriendModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/social/friends/FriendBeiZhuPanel.h"
#include "client/ui/WidgetTool.h"

namespace {
constexpr int MenuWithChat = 2;
}

void FriendListCell::OnStart() {
    BaseFriendBar::OnStart();
    OnClick(Bind(this, &FriendListCell::BtnClick), btnChat->GetNode(), btnDelete, btnBattle, btnInfo, btnEdit);
}

void FriendListCell::Show(Value) {
    BaseFriendBar::Show({});
    if (!mydata) return;
    WidgetTool::Light(btnChat, mydata->online);
    std::string note = localStorage::getItem(FriendBeiZhuPanel::NoteKey(mydata->roleId));
    if (!note.empty()) txtName->SetText(Literal(note));
    // Puts the edit button 25 units past the end of the printed text, so it must come after the
    // note is set: a text 80 wide puts it at 105.
    btnEdit->WorldPosition(txtName->GetNode()->ToWorld({txtName->PrintedSize().x + 25, 0}));
}

void FriendListCell::BtnClick(Ref<Node> clicked) {
    // Clicks on the row itself, or on a row without a record, go to the base class. Past this line
    // mydata is set.
    if (clicked == GetNode() || !mydata) return BaseFriendBar::BtnClick(clicked);
    // This is the friend's name and not the note on the label, since the chat, the battle row and
    // the info request look him up by it.
    std::string name = mydata->name;
    if (clicked == btnChat->GetNode()) {
        if (!mydata->online) return Tip(Tr("diwupi0035"));
        Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, MenuWithChat);
        ChatPanel::TurnAllTo(ChatDefine::PRIVATE, name);
    } else if (clicked == btnDelete) {
        // The list may be drawn anew, with another friend in this row, before the player answers.
        Confirm(Tr("haoyou0009"), Bind(this, &FriendListCell::OnDeleteConfirm), mydata->roleId);
    } else if (clicked == btnBattle) {
        Events().CallEvent(GameEventTypeDefine::FRIEND_Show_Up, name);
    } else if (clicked == btnInfo) {
        Send<OtherRoleInfoPacket>(name);
    } else if (clicked == btnEdit) {
        if (Ref<FriendBeiZhuPanel> editor = Panels().Open<FriendBeiZhuPanel>())
            editor->Create(txtLevel->GetNode()->WorldPosition(), mydata);
    }
}

// Uses the id handed over with the question and does not read mydata, which may belong to another
// friend by now.
void FriendListCell::OnDeleteConfirm(Value roleId) { Send<FriendPacket>(FriendPacket::DELETE_FRIEND, roleId); }
