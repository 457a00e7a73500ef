#include "engine/native/NativeHost.h"

#include "engine/Engine.h"
#include "engine/assets/Resources.h"
#include "engine/base/Digest.h"
#include "engine/base/Guard.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Text.h"
#include "engine/draw/Screen.h"
#include "engine/native/PaymentProvider.h"
#include "engine/storage/Files.h"
#include "engine/storage/Settings.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <map>

namespace {
using Answers = std::vector<std::string>;

std::vector<NativeHost::Request> requests;
std::map<std::string, Answers> overrides;
Answers waiting;
std::vector<Callback<void(std::string)>> listeners;

/// The same at every start of this machine.
std::string DeviceId() { return Digest::Md5Hex("device" + Files::Read("/etc/machine-id").value_or("")); }

/// The price list has lines of "product,price". What it lacks costs the setting "storePrice".
double PriceOf(const std::string& productId, const Ref<TextAsset>& priceList) {
    const std::string lineStart = "\n" + productId + ",";
    const size_t line = priceList ? priceList->text.find(lineStart) : std::string::npos;
    if (line == std::string::npos) return Settings::Number("storePrice");
    return std::strtod(priceList->text.c_str() + line + lineStart.size(), nullptr);
}

/// One store is asked with a bare list and the other with an object, and each answers in its own form. The settings
/// say which platforms have a store, and where its prices stand.
Answers Prices(const std::string& message) {
    std::vector<std::string> stores = Text::Split(Settings::Text("storePlatforms"), ",");
    if (std::ranges::count(stores, std::to_string(Settings::Int("platId"))) == 0) return {};
    const Ref<TextAsset> priceList = Cast<TextAsset>(Resources::Load(Settings::Text("storePriceList")));
    Ref<Json> asked = Json::Parse(message), products = Json::MakeArray();
    bool bare = asked->IsArray();
    if (!bare) asked = asked->At("productInfo");
    for (int i = 0; i < asked->Count(); ++i) {
        const double price = PriceOf(asked->Get(i).ToText(), priceList);
        Ref<Json> product = Json::MakeObject();
        product->Set("productId", asked->Get(i));
        product->Set(bare ? "currency" : "price_currency_code", Settings::Text("storeCurrency"));
        if (bare) product->Set("price", price);
        else product->Set("price_amount_micros", Number::ToLong(std::round(price * 1e6)));
        products->Add(product);
    }
    if (bare) return {"OnGetProducts%%" + products->ToText()};
    Ref<Json> answer = Json::MakeObject();
    answer->Set("productInfo", products);
    return {"OnGetProducts%%" + answer->ToText()};
}

Answers Open(const std::string& address) {
    Log::Info("would open " + Log::Address(address));
    return {};
}
Answers Copy(const std::string& text) {
    Screen::Clipboard(text);
    return {};
}
Answers Leave(const std::string&) {
    Engine::Quit();
    return {};
}

/// What is not here is only noted: reports, groups, reviews, the store's page.
const std::map<std::string, Answers (*)(const std::string& message)> defaultAnswers = {
    {"GetNotchSize", [](const std::string&) { return Answers{"OnGetNotchSize%%0"}; }},
    {"GetQQInstalled", [](const std::string&) { return Answers{"OnQQInstalled%%true"}; }},
    {"GetWeiXinInstalled", [](const std::string&) { return Answers{"OnWeiXinInstalled%%true"}; }},
    {"getDeviceID", [](const std::string&) { return Answers{"OnDeviceID%%" + DeviceId()}; }},
    {"getAndroidID", [](const std::string&) { return Answers{"OnAndroidID%%" + DeviceId().substr(0, 16)}; }},
    {"getMac", [](const std::string&) { return Answers{"OnMac%%02:00:00:00:00:00"}; }},  // what phones tell everybody
    {"getOSVersion", [](const std::string&) { return Answers{"OnOSVersion%%0"}; }},
    {"QQLogin", [](const std::string&) { return Answers{"OnQQLogin%%" + DeviceId()}; }},
    {"WeixinLogin", [](const std::string&) { return Answers{"OnWeiXinLogin%%" + DeviceId()}; }},
    {"WeChatPay", [](const std::string&) { return Answers{"OnPaySuccess%%"}; }},
    {"Alipay", [](const std::string&) { return Answers{"OnPaySuccess%%"}; }},
    {"IAP", [](const std::string&) { return Answers{"OnPaySuccess%%"}; }},
    {"pay", [](const std::string&) { return Answers{R"(PayResult%%{"status":"1"})"}; }},
    {"share", [](const std::string&) { return Answers{"OnShareSuccess%%"}; }},
    {"login",
     [](const std::string&) {
         return Answers{R"(LoginResult%%{"status":"1","userId":"1","game":"1","channelNo":"1","token":"desktop"})"};
     }},
    {"logout", [](const std::string&) { return Answers{R"(LogoutResult%%{"status":"1"})"}; }},
    {"PayInfo", &Prices},
    {"OpenUrl", &Open},
    {"CopyBoard", &Copy},
    {"RebootActivity", &Leave},
    {"ExitGame", &Leave},
};
}

void NativeHost::setExternalInterfaces(const std::string& type, const std::string& message) {
    if (requests.size() >= KeptRequests) requests.erase(requests.begin());
    requests.push_back({type, message});
    Answers answers;
    if (auto told = overrides.find(type); told != overrides.end()) answers = told->second;
    else if (PaymentProvider::Take(type, message)) return;
    else if (auto usual = defaultAnswers.find(type); usual != defaultAnswers.end()) answers = usual->second(message);
    waiting.insert(waiting.end(), answers.begin(), answers.end());
}

void NativeHost::Listen(const Callback<void(std::string)>& listener) {
    for (const auto& known : listeners)
        if (known == listener) return;
    listeners.push_back(listener);
}

const std::vector<NativeHost::Request>& NativeHost::Requests() { return requests; }
void NativeHost::Answer(const std::string& type, Answers answers) { overrides[type] = std::move(answers); }
void NativeHost::Say(const std::string& text) { waiting.push_back(text); }

void NativeHost::Start() {
    requests.clear();
    overrides.clear();
    waiting.clear();
    listeners.clear();
}

void NativeHost::Deliver() {
    for (const std::string& text : std::exchange(waiting, {}))
        for (size_t i = 0; i < listeners.size(); ++i) {
            Callback<void(std::string)> listener = listeners[i];
            Guarded([&] { listener(text); }, [&] { return "the phone's answer " + text.substr(0, text.find("%%")); });
        }
}
