#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/SelfScrollBar.h"

class EmailVo;
class SelfScrollView;

/// The outcome of one bet.
class TEMPLATE("UI/ZhenYingZhanPanel/ZhenYingZhanJueZhanPanel/ZhenYingZhanYaZhuInfoBar") ZhenYingZhanYaZhuInfoBar
    : public SelfScrollBar {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> btnLingQu;
    Ref<EmailVo> emailVo;

    void Create(Value data) override;
    void BtnClick(Ref<Node> obj) override;

    /// Only the button takes taps.
    void OnStart() override;

private:
    OpenRequest claim;
};

/// The mails about the player's bets on the finals, and what he has won in all.
class PANEL(ZhenYingZhanYaZhuInfoPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanJueZhanPanel/ZhenYingZhanYaZhuInfoPanel") ZhenYingZhanYaZhuInfoPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtAllReward;
    CHILD Ref<Label> txtXueJingReward;
    CHILD Ref<SelfScrollView> scroller;
    CHILD Ref<Node> objEmpty;

    void Show(Value);

    void SuperAwake() override;
};
