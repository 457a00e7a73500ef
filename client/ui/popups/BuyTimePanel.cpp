/*
 * Lets the player pick a number between 1 and maxTime and reports it through OK. Each step of the
 * picker redraws the cost through ShowCost. Subclasses replace ShowCost and Confirm, while the
 * buttons and the closing stay here.
 */
#include "client/ui/popups/BuyTimePanel.h"

#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

void BuyTimePanel::SuperAwake() {
    OnClick(Bind(this, &BuyTimePanel::BtnClick), btnOK, btnCancel, imgAdd, imgSmall, imgMax);
}

void BuyTimePanel::CreateConfirm(int price, CallBackFunctionWithObject OK, int maxTime, std::string txt0) {
    this->price = price;
    this->OK = OK;
    this->maxTime = maxTime;
    this->txt0 = txt0;
    // Without a word the number starts at maxTime, with one it starts at 1.
    nowTime = txt0.empty() ? maxTime : 1;
    ShowCost();
}

void BuyTimePanel::ShowCost() {
    std::string cost = std::to_string(static_cast<int64_t>(price) * nowTime), count = std::to_string(nowTime);
    txtNum->SetText(count);
    if (txt0.empty()) return txtDesc->SetText(Tr("diqipi0158", cost));
    txtDesc->SetText(Tr("dishiwupi0247", cost, count, txt0));
}

void BuyTimePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnOK || clicked == btnCancel) {
        // Confirm may call OK unchecked, because an empty one is stopped here.
        if (clicked == btnOK && OK) Confirm();
        Panels().Destroy(intPanelId);
        return;
    }
    // The comparison counts as 0 or 1, so the number stops at 1 and at maxTime.
    if (clicked == imgSmall) nowTime -= nowTime > 1;
    else if (clicked == imgAdd) nowTime += nowTime < maxTime;
    else if (clicked == imgMax) nowTime = maxTime;
    ShowCost();
}

void BuyTimePanel::Confirm() {
    if (static_cast<int64_t>(price) * nowTime < Data().roleVo->rmb) OK(nowTime);
    else Tip(Tr("diwupi0107"));
}
