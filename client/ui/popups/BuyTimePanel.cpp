#include "client/ui/popups/BuyTimePanel.h"

#include "client/core/forms/Tr.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/ui/UIManager.h"

void BuyTimePanel::SuperAwake() {
    for (const Ref<Node>& button : {btnOK, btnCancel, imgAdd, imgSmall, imgMax})
        Listener::Of(button)->onClick = Bind(this, &BuyTimePanel::BtnClick);
}

void BuyTimePanel::CreateConfirm(int price, CallBackFunctionWithObject OK, int maxTime, std::string txt0) {
    this->price = price;
    this->OK = OK;
    this->maxTime = maxTime;
    this->txt0 = txt0;
    nowTime = txt0.empty() ? maxTime : 1;
    ShowCost();
}

void BuyTimePanel::ShowCost() {
    std::string cost = std::to_string(static_cast<int64_t>(price) * nowTime), count = std::to_string(nowTime);
    txtNum->SetText(count);
    if (txt0.empty()) return txtDesc->SetText(Tr("diqipi0158", cost));
    std::string text = Text::Replace(Text::Replace(Tr("dishiwupi0247"), "^1", cost), "^2", count);
    txtDesc->SetText(Text::Replace(text, "^3", txt0));
}

void BuyTimePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnOK || clicked == btnCancel) {
        if (clicked == btnOK && OK) Confirm();
        UIManager::instance->Destroy(intPanelId);
        return;
    }
    if (clicked == imgSmall) nowTime -= nowTime > 1;
    else if (clicked == imgAdd) nowTime += nowTime < maxTime;
    else if (clicked == imgMax) nowTime = maxTime;
    ShowCost();
}

void BuyTimePanel::Confirm() {
    if (static_cast<int64_t>(price) * nowTime < DataPool::instance->roleVo->rmb) OK(nowTime);
    else UIManager::instance->CreateTipsPanel(Tr("diwupi0107"), 0);
}
