#pragma once

#include "client/ui/BasePanel.h"

class EmailVo;
class ScrollView;

/// One mail with its text and what is attached to it.
class PANEL(EMAILINFOPANEL, "UI/EmailPanel/EmailInfoPanel") EmailInfoPanel : public BasePanel {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtSendName;
    CHILD Ref<Label> txtTime;
    CHILD Ref<ScrollView> scroller;  // the text and the attachments
    CHILD Ref<Label> txtContent;
    CHILD Ref<Widget> widget;  // as high as the text
    CHILD Ref<Node> lbYlq;     // the attachments were claimed
    CHILD Ref<Widget> rewardGroup;
    CHILD Ref<Node> btnGetReward;
    CHILD Ref<Node> btnDelete;
    Ref<EmailVo> emailVo;

    void SuperAwake() override;
    void Create(Ref<EmailVo> emailVo);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

private:
    void ShowRewards();
    void PutBelowText(Ref<Node> part, float gap);
    void Ask(int operate);
};
