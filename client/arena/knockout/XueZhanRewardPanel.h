#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EmailVo;
class EndlessScrollView;

/// The outcome of one bet.
class TEMPLATE("UI/XueZhanPanel/XueZhanRewardBar") XueZhanRewardBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> btnLingQu;
    Ref<EmailVo> emailVo;

    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;

    /// Only the button takes taps.
    void OnStart() override;

private:
    OpenRequest claim;
};

/// The blood war's mails, and what the player's bets have won in all.
class PANEL(XueZhanRewardPanel, "UI/XueZhanPanel/XueZhanRewardPanel") XueZhanRewardPanel : public BasePanel {
public:
    CHILD Ref<Label> txtAllReward;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> objEmpty;

    void Show(Value);

    void SuperAwake() override;
};
