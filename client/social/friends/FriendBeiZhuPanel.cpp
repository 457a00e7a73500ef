/*
 * Edits the note on one friend, held in the device's local storage. Create loads the stored note
 * into the input field, and the button checks the text, stores it, announces the change and closes
 * the panel.
 */
#include "client/social/friends/FriendBeiZhuPanel.h"

#include "client/core/localStorage.h"
#include "client/login/NameRules.h"
#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/ui/InputField.h"

namespace {
constexpr int LongestNote = 6;
}

std::string FriendBeiZhuPanel::NoteKey(std::string friendId) {
    // The player's own role id is part of the key, so two roles on one device keep separate notes
    // on the same friend.
    return "friendBeiZhu" + Data().roleVo->roleId + friendId;
}

void FriendBeiZhuPanel::SuperAwake() { OnClick(Bind(this, &FriendBeiZhuPanel::BtnClick), btnOK); }

void FriendBeiZhuPanel::Create(Vector3, Ref<FriendVo> friendVo) {
    roleId = friendVo->roleId;
    txtName->SetText(Literal(friendVo->name));
    txtBeiZhu->SetValue(localStorage::getItem(NoteKey(roleId)));
}

void FriendBeiZhuPanel::BtnClick(Ref<Node>) {
    std::string note = txtBeiZhu->GetValue();
    if (Text::Length(note) > LongestNote) return Tip(Tr("diqipi0077"));
    if (std::string word = NameRules::BlockedWord(note); !word.empty()) return Tip(Tr("diqipi0080") + Literal(word));
    localStorage::setItem(NoteKey(roleId), note);
    // Sent locally to make the friend list redraw. Its rows read the note from storage, so the
    // note must be stored first.
    Events().CallEvent(Opcodes::RESPONSE_FRIEND_IFNO, {});
    Panels().Destroy(PANEL_ID::FriendBeiZhuPanel);
}
