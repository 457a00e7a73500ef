#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class SelectGroup;

/// The player's own team: its members, its applicants, and the way to everything that can be done with it.
class PANEL(ZuDuiTeamPanel, "UI/ZuDuiZhanPanel/ZuDuiTeamPanel") ZuDuiTeamPanel : public BasePanel {
public:
    CHILD Ref<Label> txtTeamName;
    CHILD Ref<Label> txtLeaderName;
    CHILD Ref<Label> txtmumberNum;
    CHILD Ref<Label> txtDamage;
    CHILD Ref<Label> txtRequestNum;
    CHILD Ref<Node> pt;
    CHILD Ref<Node> btnGongGao;
    CHILD Ref<Node> gonggaoPt;  // the notice is unread
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> tabRequests;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> objEmpty;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD Ref<Node> btnRename;
    CHILD Ref<Node> btnInvite;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnWhy;
    CHILD Ref<Node> btnQuit;
    CHILD Ref<Node> btnYiJianJuJue;   // refuses all applicants
    CHILD Ref<Node> btnShenHeSheZhi;  // how applicants are let in
    // These start and end the selection modes of `ZuDuiTeamBar`.
    CHILD Ref<Node> btnZhuanRang;
    CHILD Ref<Node> btnGuanLiYuan;
    CHILD Ref<Node> btnZhuanRangOff;
    CHILD Ref<Node> btnCloseBtn;  // holds the two ways to invite
    CHILD Ref<Node> btnInviteFriend;
    CHILD Ref<Node> btnInviteChannel;
    bool ifScroll = true;  // the next redraw starts the list at its top
    int nowType = 0;       // the tab

    void SuperAwake() override;
    void OnStart() override;
    void Remove() override;
    void ShowView(Value);
    void Hide(Value);
    void OnSelectChange(int index);
    void BtnClick(Ref<Node> clicked);
    void OnConfirmBtnQuit(Value);

private:
    void ShowHeader(bool shown);
    void ShowRights();
    void ShowList();
    void RefuseAll(Value);
    void BeginTransfer();
    void SelectionChanged();
    bool MayInvite();
    void InviteInChannel();
};
