#pragma once

#include "client/ui/BasePanel.h"

class InputField;

/// Three sums that a player solves before he may invite others into his team in public. The server judges.
class PANEL(ChatTestPanel, "UI/ChatPanel/ChatTestPanel") ChatTestPanel : public BasePanel {
public:
    CHILD Ref<Label> txtNum;
    CHILD Ref<Label> txtQuestion1;
    CHILD Ref<Label> txtQuestion2;
    CHILD Ref<Label> txtQuestion3;
    CHILD Ref<InputField> answer1;
    CHILD Ref<InputField> answer2;
    CHILD Ref<InputField> answer3;
    CHILD Ref<Node> btnSubmit;
    int startNum = 0;  // the attempts that were left when it opened

    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
    void OnStart() override;

private:
    void Submit(Value);
};
