#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class EmailVo;

/// A mail in the mailbox's list.
class TEMPLATE("UI/EmailPanel/EmailCell") EmailCell : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtSendName;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Node> newBg;
    CHILD_OR_NONE Ref<Node> SPYiDu;
    CHILD Ref<Node> tsInfo;  // the texts; they stand in the look that is shown
    CHILD Ref<Node> tsUnRead;
    CHILD Ref<Node> tsRead;
    Ref<EmailVo> emailVo;

    void Create(Value mail) override;
    void BtnClick(Ref<Node> clicked) override;
    void Show();
};
