#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EmailVo;
class EndlessScrollView;

/// One mail of the plane war; a tap anywhere on it claims. Its data is a list of the mail and the callback that gets
/// the text of a claimed one.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanJueZhanPanel/WeiMianZhanYaZhuInfoBar") WeiMianZhanYaZhuInfoBar
    : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> objYiLingQu;
    CallBackFunctionWithObject cb;
    Ref<EmailVo> emailVo;

    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;

private:
    OpenRequest claim;
};

/// The plane war's mails: those of the bets, or under its other id the rewards of the ranking.
class PANEL(WeiMianZhanYaZhuInfoPanel, "UI/WeiMianZhanPanel/WeiMianZhanJueZhanPanel/WeiMianZhanYaZhuInfoPanel")
    PANEL(WeiMianZhanBenFuRewardPanel,
          "UI/WeiMianZhanPanel/WeiMianZhanRankingPanel/WeiMianZhanBenFuRewardPanel") WeiMianZhanYaZhuInfoPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtAllReward;
    CHILD Ref<Label> txtXueJingReward;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> btnYiJian;
    CHILD Ref<Node> groupTongJi;  // what all bets have won
    CHILD Ref<Node> objEmpty;
    std::string desc;  // of the mail that was last claimed by itself

    static bool IsRankingReward(Ref<EmailVo> mail);
    void Show(Value);
    /// Claims the mails of both lists.
    void BtnClick(Ref<Node>);
    void SuccessPackage(Value);

    void OnStart() override;

private:
    void KeepText(Value text);

    OpenRequests claiming;
};
