/*
 * Carries requests to the phone's native side and passes its answers on to the game. SendMessage
 * goes out through NativeHost; CallFunc looks up the code of an answer in one table, whose entry
 * posts an event, stores a value in GameMain or hands the parameter to another class. Requests and
 * answers are tied together by nothing but their names. The notch height and the players' group
 * have steps of their own, as they need converting or fetching first.
 */
#include "client/net/MobileMessageTool.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/Notch.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/core/update/UrlTool.h"
#include "client/mainhub/MainPanel.h"
#include "client/model/DataPool.h"
#include "client/net/HarnothSDKManager.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/native/Device.h"
#include "engine/native/NativeHost.h"
#include "engine/net/HttpRequest.h"

namespace {
void Hear(std::string text) { GameMain::instance->GetMobileMessage(std::move(text)); }

/// Anything else than true or false, in any letter case, leaves the flag alone.
void TakeFlag(const std::string& param, bool& flag) {
    std::string word = Text::Lower(Text::Trim(param));
    if (word == "true" || word == "false") flag = word == "true";
}

// The event number is a template argument, so each instance is a plain function that fits the
// table's pointer type.
template <int Event>
void Post(const std::string& param) {
    Events().CallEvent(Event, param);
}

using Tool = MobileMessageTool;
using Event = GameEventTypeDefine;
/// What becomes of each answer. The version of the phone's system is of no interest.
const std::pair<const std::string&, void (*)(const std::string&)> answers[] = {
    {Tool::Response_GetNotchSize, [](const std::string& param) { Tool::GetNotchSize(param); }},
    {Tool::Response_OnPaySuccess, &Post<Event::PaySuccess>},
    {Tool::Response_OnPayFail, &Post<Event::PayFail>},
    {Tool::Response_OnQQLogin, &Post<Event::OnQQLogin>},
    {Tool::Response_OnWeiXinLogin, &Post<Event::OnWeixinLogin>},
    {Tool::Response_OnShareSuccess, &Post<Event::ShareSuccess>},
    {Tool::Response_OnShareFail, &Post<Event::ShareFail>},
    {Tool::Response_OnQQInstalled,
     [](const std::string& param) { TakeFlag(param, GameMain::instance->ifQQinstalled); }},
    {Tool::Response_OnWeiXinInstalled,
     [](const std::string& param) { TakeFlag(param, GameMain::instance->ifWeiXinInstalled); }},
    {Tool::Response_OnDeviceID, [](const std::string& param) { GameMain::instance->imei = param; }},
    {Tool::Response_OnMac, [](const std::string& param) { GameMain::instance->mac = param; }},
    {Tool::Response_OnAndroidID, [](const std::string& param) { GameMain::instance->androidId = param; }},
    {Tool::Response_LoginResult,
     [](const std::string& param) { HarnothSDKManager::GetInstance()->LoginResult(param); }},
    {Tool::Response_PayResult, [](const std::string& param) { HarnothSDKManager::GetInstance()->PayResult(param); }},
    {Tool::Response_LogoutResult,
     [](const std::string& param) { HarnothSDKManager::GetInstance()->LogoutResult(param); }},
    {Tool::Response_PayInfo, [](const std::string& param) { Tables().staticChongZhiPool->AddLocalInfo(param); }},
    {Tool::Response_DebugMode, [](const std::string& param) { GameMain::instance->debugMode = param == "true"; }},
};
}

void MobileMessageTool::SendMessage(std::string type, std::string msg) {
    // Only these three kinds bring up the cover, and it is in place before the request leaves.
    if (type == Request_IAP || type == Request_Alipay || type == Request_WeChatPay) CoverMainPanel();
    NativeHost::Listen(&Hear);
    NativeHost::setExternalInterfaces(type, msg);
}

void MobileMessageTool::CoverMainPanel() {
    Ref<UIManager> panels = UIManager::instance;
    Ref<Node> open = panels ? panels->GetPanelById(PANEL_ID::MainPanel) : nullptr;
    // Without a manager or an open main panel there is nothing to cover, and the request still
    // goes out.
    if (!open) return;
    Ref<ClipPanel> cover = open->Get<MainPanel>()->payRect;
    cover->GetNode()->Active(true);
    cover->Depth(30000);
}

void MobileMessageTool::CallFunc(std::string code, std::string param) {
    // An answer without an entry, such as OnOSVersion, is dropped silently.
    for (const auto& [answer, take] : answers)
        if (answer == code) return take(param);
}

/// Screens wider than 720 pixels get none: the quotient is a whole number.
void MobileMessageTool::GetNotchSize(std::string param) {
    // A stored height was converted when it was first taken, so it is used as it is; the parameter
    // is not looked at then.
    std::string stored = localStorage::getItem(Notch::Key);
    double height;
    if (!Number::TryDouble(stored.empty() ? param : stored, height)) return;
    if (stored.empty()) {
        float screen = static_cast<float>(Screen::Height());
        // The height as a share of the screen, times the screen's height scaled by 720 / width in
        // whole numbers: 40 pixels on a 360 x 800 screen give 40 / 800 * (2 * 800) = 80.
        height = static_cast<float>(height) / screen * static_cast<float>(Div(720, Screen::Width()) * Screen::Height());
        localStorage::setItem(Notch::Key, Number::ToText(static_cast<float>(height)));
    }
    GameMain::instance->notchSize = Vector3(0, static_cast<float>(height), 0);
}

namespace {
/// An error page, or fewer than three lines, change nothing.
Task AskForGroup(Component&) {
    Ref<HttpRequest> request =
        HttpRequest::Get(UrlTool::GetPackageUrl() + "qqgroup.txt?a=" + Number::ToText(Random::Int(1, 9999999)));
    co_await request;
    std::vector<std::string> lines = Text::Split(request->Body(), "\r\n");
    // Checked before the pool is touched, so the three values change together or not at all.
    if (!request->DataFailure().empty() || lines.size() < 3) co_return;
    Ref<DataPool> pool = DataPool::instance;
    pool->QQGroupKey = lines[0];
    pool->QQGroupNumber = lines[1];
    pool->QQGroupIOSKey = lines[2];
    Device::System system = Device::GetSystem();
    // Android gets the key alone, iOS the number and its own key joined by "|"; on other systems
    // the pool is filled but nothing is sent.
    if (system == Device::System::Android) Tool::SendMessage(Tool::Request_AddQQGroup, pool->QQGroupKey);
    if (system == Device::System::IOS)
        Tool::SendMessage(Tool::Request_AddQQGroup, pool->QQGroupNumber + "|" + pool->QQGroupIOSKey);
}
}

void MobileMessageTool::AddQQGroupKey(Ref<Component> owner) { AskForGroup(*owner); }
