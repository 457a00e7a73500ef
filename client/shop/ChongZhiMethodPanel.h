#pragma once

#include "client/ui/BasePanel.h"

/// Asks how an order is to be paid. It stays open for another try; the main screen closes it after a success.
class PANEL(ChongZhiMethodPanel, "UI/ChongZhiPanel/ChongZhiMethodPanel") ChongZhiMethodPanel : public BasePanel {
public:
    CHILD Ref<Node> btnWeiXin;
    CHILD Ref<Node> btnAlipay;
    std::string payInfo;  // the order's text

    void Create(std::string payInfo);
    void BtnClick(Ref<Node> clicked);
    // No event is bound to these two; they are there for scripts.
    void PaySuccess(Value);
    void PayFail(Value);

    void OnStart() override;

private:
    void Pay(std::string method, std::string request, std::string path);
};
