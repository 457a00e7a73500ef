#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class AdVideoPlayer;
class DropItem;

/// Rewarded videos: five a day, or a voucher in place of one, and a track of rewards for 150 of them.
class PANEL(GuangGaoPanel, "UI/GuangGaoPanel/GuangGaoPanel") GuangGaoPanel : public BasePanel {
public:
    CHILD Ref<Label> labelShengYuTime;  // views left today
    CHILD Ref<Label> labelShowTimes;    // views in this round
    CHILD Ref<Label> labelShowNum;
    CHILD Ref<Label> labelShowNumSim;
    CHILD Ref<Label> labelShowCd;
    CHILD Ref<Node> btnBoFang;
    CHILD Ref<Node> btnYongJuan;
    CHILD Ref<Node> btnBaoXiang;
    CHILDREN(3) RefList<DropItem> dropItems;
    CHILD Ref<Node> groupCdObj;
    CHILD Ref<Node> groupGuanYing;
    CHILD Ref<Node> groupCanNot;
    CHILD Ref<Node> ptGuangGaoBox;
    CHILD Ref<Node> groupEftTrs;
    CHILD Ref<Node> objTitle0;  // of the first round
    CHILD Ref<Node> objTitle1;
    int nowCishu = 0;
    int nowNum = 0;      // vouchers
    float tempTime = 0;  // of the cooldown
    CHILD Ref<AdVideoPlayer> adVideoPlayer;
    // The round, and how many of its rewards were claimed, when the player last looked.
    int nowLunCi = -1;
    int nowLingQus = -1;

    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
    /// Effects wait until the reward's popup is closed.
    void OnPanelClosed(Value panel);

    void OnStart() override;
    void OnFrame() override;

private:
    void Play();
    void UseVoucher();

    OpenRequest spending;
};

/// Shows the hero at the end of the first round.
class PANEL(GuangGaoLiHuiPanel, "UI/GuangGaoPanel/GuangGaoLiHuiPanel") GuangGaoLiHuiPanel : public BasePanel {};
