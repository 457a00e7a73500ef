#include "engine/native/PaymentProvider.h"

#include "engine/base/Json.h"
#include "engine/native/NativeHost.h"
#include "engine/net/HttpRequest.h"

namespace {
bool IsLocal(const std::string& address) {
    return address.starts_with("http://127.0.0.1:") && address.find('@') == std::string::npos;
}

bool Notify(const std::string& address, const std::string& order, std::string success, std::string failure) {
    if (!IsLocal(address)) return false;
    Ref<HttpRequest::Form> form = New<HttpRequest::Form>();
    form->Set("order", order);
    Ref<HttpRequest> request = HttpRequest::PostForm(address, form);
    request->onChange = [posted = request.Get(), success, failure] {
        if (posted->Done()) NativeHost::Say(posted->Failure().empty() ? success : failure);
    };
    request->FinishAlone();
    return true;
}
}

bool PaymentProvider::Take(const std::string& type, const std::string& message) {
    if (type == "pay" && message.starts_with('{')) {
        Ref<Json> order = Json::Parse(message);
        return order->Has("notifyUri") && order->Has("extInfo") &&
               Notify(order->Text("notifyUri"), order->Text("extInfo"), R"(PayResult%%{"status":"1"})",
                      R"(PayResult%%{"status":"0"})");
    }
    const size_t bar = message.find('|');
    if ((type != "WeChatPay" && type != "Alipay" && type != "IAP") || bar == std::string::npos) return false;
    return Notify(message.substr(0, bar), message.substr(bar + 1), "OnPaySuccess%%", "OnPayFail%%");
}
