#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/BasePanel.h"

/// Asks how many more attempts the player buys.
class PANEL(BuyTimePanel, "UI/PublicPanel/BuyTimePanel") BuyTimePanel : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Node> btnOK;
    CHILD Ref<Node> btnCancel;
    CHILD Ref<Node> imgAdd;
    CHILD Ref<Node> imgSmall;
    CHILD Ref<Node> imgMax;
    CallBackFunctionWithObject OK;
    int price = 0;  // of one attempt
    int maxTime = 0;
    int nowTime = 0;
    std::string txt0;  // a word for what is bought

    /// `OK` gets the number.
    void CreateConfirm(int price, CallBackFunctionWithObject OK, int maxTime, std::string txt0 = "");
    void BtnClick(Ref<Node> clicked);

    void SuperAwake() override;

protected:
    virtual void ShowCost();
    virtual void Confirm();
};
