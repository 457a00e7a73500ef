#include "engine/native/PaymentProvider.h"

#include "engine/base/Json.h"
#include "engine/native/NativeHost.h"
#include "engine/net/HttpRequest.h"

namespace {
bool IsLocal(const std::string& address) {
    return address.starts_with("http://127.0.0.1:") && address.find('@') == std::string::npos;
}

void Notify(const std::string& address, const std::string& order, std::string success, std::string failure) {
    if (!IsLocal(address)) return NativeHost::Say(failure);
    Ref<HttpRequest::Form> form = New<HttpRequest::Form>();
    form->Set("order", order);
    Ref<HttpRequest> request = HttpRequest::PostForm(address, form);
    request->onChange = [posted = request.Get(), success, failure] {
        if (posted->Done()) NativeHost::Say(posted->Failure().empty() ? success : failure);
    };
    request->FinishAlone();
}
}

bool PaymentProvider::Take(const std::string& type, const std::string& message) {
    if (type == "pay" && message.starts_with('{')) {
        Ref<Json> order = Json::Parse(message);
        if (!order->Has("notifyUri") || !order->Has("extInfo")) return false;
        Notify(order->Text("notifyUri"), order->Text("extInfo"), R"(PayResult%%{"status":"1"})",
               R"(PayResult%%{"status":"0"})");
        return true;
    }
    const size_t bar = message.find('|');
    if ((type != "WeChatPay" && type != "Alipay" && type != "IAP") || bar == std::string::npos) return false;
    Notify(message.substr(0, bar), message.substr(bar + 1), "OnPaySuccess%%", "OnPayFail%%");
    return true;
}
