/*
 * Switches between four pages and keeps the friend count and the red mark up to date. The select
 * group reports a choice to ChangePage, which stores it in nowList, and ShowView then resets the
 * pages and starts the chosen one. Answers from the server refresh the count or open the panel
 * about another player.
 */
#include "client/social/friends/FriendPanel.h"

#include "client/mainhub/RedPointManager.h"
#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/friends/FriendApplyPanel.h"
#include "client/social/friends/FriendBlackListPanel.h"
#include "client/social/friends/FriendFindPanel.h"
#include "client/social/friends/FriendListPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"

namespace {
// A template because the pages have no common base with these methods, and Init is not virtual:
// the page's exact type is needed to reach its own Init.
template <class Page>
void Turn(const Ref<Page>& page, bool current) {
    // The current page is cleared as well, so choosing it again starts it afresh with a new
    // request.
    page->Clear();
    page->GetNode()->Active(current);
    if (current) page->Init();
}
}

void FriendPanel::OnStart() {
    selectGroup->callBack = Bind(this, &FriendPanel::ChangePage);
    selectGroup->SetIndex(FRIEND_LIST);
    Send<FriendPacket>(FriendPacket::GET_ALL_DATA);
    listening.Add(Opcodes::RESPONSE_FRIEND_IFNO, Bind(this, &FriendPanel::UpdateFriend));
    listening.Add(Opcodes::RESPONSE_OTHER_ROLE_INFO, Bind(this, &FriendPanel::OpenFriendInfo));
    ShowView();
}

void FriendPanel::ClosePanel() {
    for (PANEL_ID page : {PANEL_ID::FriendListPanel, PANEL_ID::FriendBlackListPanel, PANEL_ID::FriendFindPanel,
                          PANEL_ID::FriendApplyPanel})
        Panels().Destroy(page);
}

void FriendPanel::ChangePage(int page) {
    nowList = page;
    ShowView();
}

void FriendPanel::ShowView() {
    Turn(friendListPanel, nowList == FRIEND_LIST);
    Turn(friendApplyPanel, nowList == APPLY_LIST);
    Turn(friendFindPanel, nowList == ADD_FRIEND);
    Turn(friendBlackListPanel, nowList == BLACK_LIST);
}

void FriendPanel::UpdateFriend(Value) {
    Ref<FriendModel> model = Data().friendModel;
    // With 12 friends and room for 50 this reads "12 / 50".
    txtNum->SetText(FillMarks("^1 / ^2", {model->friends->Count(), model->maxFriend}));
    shenhePt->Active(RedPointManager::Instance()->blFriend);
}

// The panel gets no arguments and reads the player from the data pool, so it is opened only on
// this answer.
void FriendPanel::OpenFriendInfo(Value) { Panels().Create(PANEL_ID::FriendInfoPanel); }
