/*
 * Holds the friends window's four child pages and the number of the current one, which decides the
 * page that ShowView starts.
 */
#pragma once

#include "client/ui/DrawerPanel.h"

class FriendApplyPanel;
class FriendBlackListPanel;
class FriendFindPanel;
class FriendListPanel;
class SelectGroup;

/// The player's friends, those who want to be, those who might, and those he blocked: a page for each.
class PANEL(FriendPanel, "UI/FriendPanel/FriendPanel") FriendPanel : public DrawerPanel {
public:
    // ChangePage stores the select group's index as it comes, and ShowView compares it with these
    // numbers, so they must match the group's own numbering.
    static constexpr int FRIEND_LIST = 1;
    static constexpr int APPLY_LIST = 2;
    static constexpr int ADD_FRIEND = 3;
    static constexpr int BLACK_LIST = 4;

    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Node> shenhePt;
    CHILD Ref<Node> container;
    CHILD Ref<FriendListPanel> friendListPanel;
    CHILD Ref<FriendApplyPanel> friendApplyPanel;
    CHILD Ref<FriendFindPanel> friendFindPanel;
    CHILD Ref<FriendBlackListPanel> friendBlackListPanel;
    // Starts as the index that OnStart selects, so the first ShowView opens the friend list.
    int nowList = FRIEND_LIST;

    void ChangePage(int page);
    void ShowView();
    void UpdateFriend(Value message);
    void OpenFriendInfo(Value message);
    void OnStart() override;
    void ClosePanel() override;
};
