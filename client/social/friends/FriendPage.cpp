/*
 * Runs what the list pages share: Init marks the page as current and asks for the friend data, the
 * answer calls the page's own ShowView, and Clear empties the rows. Answers also reach pages that
 * are not current, so ListPlayers checks `init` first.
 */
#include "client/social/friends/FriendPage.h"

#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

void FriendPage::OnCreate() {
    listening.Add(Opcodes::RESPONSE_FRIEND_IFNO, Bind(this, &FriendPage::ShowView));
    objEmpty->Active(false);
}

void FriendPage::Init() {
    init = true;
    Send<FriendPacket>(FriendPacket::GET_ALL_DATA);
}

void FriendPage::Clear() {
    init = false;
    Rows()->Remove();
}

// Found by type, so a derived page may name its scroller as it likes.
Ref<EndlessScrollView> FriendPage::Rows() { return GetNode()->GetFirstBelow<EndlessScrollView>(); }

void FriendPage::ListPlayers(Ref<List<std::string>> ids, std::string row) {
    if (!init) return;
    ListTool::Refill(Rows(), [&] {
        for (const std::string& id : *ids) Rows()->AddChild(row, Data().friendModel->GetRoleById(id));
    });
    objEmpty->Active(ids->IsEmpty());
}
