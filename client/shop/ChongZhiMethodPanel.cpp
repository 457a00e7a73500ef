/*
 * Sends the stored order to WeChat Pay or Alipay, whichever the player touches. Create has to run
 * before a touch, since Pay joins payInfo to the path of the notify address.
 */
#include "client/shop/ChongZhiMethodPanel.h"

#include "client/net/AnalyticsManager.h"
#include "client/net/MobileMessageTool.h"
#include "client/prelude.h"
#include "client/shop/PayTool.h"

void ChongZhiMethodPanel::OnStart() { OnClick(Bind(this, &ChongZhiMethodPanel::BtnClick), btnWeiXin, btnAlipay); }

void ChongZhiMethodPanel::Create(std::string payInfo) { this->payInfo = payInfo; }

void ChongZhiMethodPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnWeiXin) Pay("微信", MobileMessageTool::Request_WeChatPay, "/wx|");
    else if (clicked == btnAlipay) Pay("支付宝", MobileMessageTool::Request_Alipay, "/zfb|");
}

void ChongZhiMethodPanel::Pay(std::string method, std::string request, std::string path) {
    // Noted before the request goes out, so a payment that the player then abandons is noted as
    // well.
    AnalyticsManager::instance->AddPayment(payInfo, method);
    MobileMessageTool::SendMessage(request, PayTool::NotifyAddress(path + payInfo));
}

void ChongZhiMethodPanel::PaySuccess(Value) {
    Panels().Destroy(intPanelId);
    Tip(Tr("diqipi0091"));
}

void ChongZhiMethodPanel::PayFail(Value) { Tip(Tr("diqipi0092")); }
