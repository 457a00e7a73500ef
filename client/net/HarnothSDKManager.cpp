/*
 * Passes accounts, payments, sharing and reports between the game and the publisher's SDK.
 * Requests leave as JSON text through MobileMessageTool, and the answers come back separately as
 * text to LoginResult, LogoutResult and PayResult, which branch on a "status" field. A login
 * counts only after CheckToken has had its token confirmed over HTTP; the user id kept from it
 * then goes into payments and reports. Pay and PayResult share the open order and its number. Most
 * reports go out twice, once to the phone's side and once to the log server.
 */
#include "client/net/HarnothSDKManager.h"

#include "client/config/StaticServerListPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/net/MobileMessageTool.h"
#include "client/net/PlatConfig.h"
#include "client/net/Secrets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/base/Digest.h"
#include "engine/native/Device.h"
#include "engine/net/HttpRequest.h"
#include "engine/storage/Settings.h"

Ref<HarnothSDKManager> HarnothSDKManager::instance;

namespace {
using Tool = MobileMessageTool;

void Say(const std::string& text) { Log::Info("HarnothSDK:" + text); }

bool OverseaAndroid() { return GameMain::instance->platId == PlatDefine::Plat_OverSeaAndroid; }

// Changes the caller's object in place, setting the pairs in the order written at the call.
// Reordering a list therefore changes the order in which the keys are set.
void Set(const Ref<Json>& json, std::initializer_list<std::pair<const char*, Value>> values) {
    for (const auto& [key, value] : values) json->Set(key, value);
}
Ref<Json> Make(std::initializer_list<std::pair<const char*, Value>> values) {
    Ref<Json> json = Json::MakeObject();
    Set(json, values);
    return json;
}

// The log gets the text from Secrets::TextWithout, while the phone's side gets the complete
// message.
void Send(const std::string& request, const Ref<Json>& message) {
    Say(Secrets::TextWithout(message));
    Tool::SendMessage(request, message->ToText());
}

/// None for what is no answer. A status that is no text reads as "", which is a failure like any other.
std::optional<std::string> StatusOf(const Ref<Json>& answer) {
    // Read gives null for broken text, so null is tested first. An empty optional is unequal to
    // "1", which lets LogoutResult and CheckToken compare directly without a separate test for a
    // missing answer.
    if (!answer || !answer->IsObject() || !answer->Has("status")) return std::nullopt;
    Value status = answer->Get("status");
    // The number 1 is not the text "1": {"status": 1} gives "" here, so LoginResult would try
    // again and PayResult would raise PayFail.
    return status.Is<std::string>() ? status.Get<std::string>() : "";
}

/// None for a text that is no JSON.
Ref<Json> Read(const std::string& text) {
    try {
        Ref<Json> answer = Json::Parse(text);
        // Has to stay ahead of the Say below, which is the first time the answer reaches the log.
        Secrets::HideFromLog(answer);
        Say(Secrets::TextWithout(answer));
        return answer;
    } catch (const BadJson&) {
        return nullptr;
    }
}
}

// The first call builds the object, and the constructor reads the platform and the settings, so
// both must be ready by then.
Ref<HarnothSDKManager> HarnothSDKManager::GetInstance() {
    if (!instance) instance = New<HarnothSDKManager>();
    return instance;
}

HarnothSDKManager::HarnothSDKManager() {
    Enable = PlatConfig::IsOversea();
    // The address and the key are read once and kept, unlike the log server's address, which
    // ReportLog looks up for each report.
    url = Settings::Text("harnothLoginServer") + "/login/verifyLoginToken.do";
    key = Settings::Text("harnothReportKey");
}

// ---- the account

void HarnothSDKManager::Login() {
    if (!Enable) return;
    // Whoever presses the button does not wait for the next try: a second answer would count as a change of account.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &HarnothSDKManager::LoginAgain));
    Say("Login");
    Tool::SendMessage(Tool::Request_Login, "");
}

void HarnothSDKManager::LoginSoon() {
    // Login removes this event by binding the same method again, so both places must keep naming
    // LoginAgain.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &HarnothSDKManager::LoginAgain), 1, {},
                                          GameMain::instance->GetNode());
}

// Gives the timer a callback that takes a Value, which is ignored. Going through Login repeats the
// Enable check and clears the timer event.
void HarnothSDKManager::LoginAgain(Value) { Login(); }

// Only asks for the logout. The game itself leaves in LogoutResult, once the answer has status
// "1".
void HarnothSDKManager::Logout() {
    if (!Enable) return;
    Say("Logout");
    Tool::SendMessage(Tool::Request_Logout, "");
}

void HarnothSDKManager::AccountCenter() {
    if (!Enable) return;
    Say("AccountCenter");
    Tool::SendMessage(Tool::Request_AccountCenter, "");
}

// LoginResult also comes here, when the SDK answers a login with status "9".
void HarnothSDKManager::Activate() {
    if (!Enable) return;
    Say("Activate");
    Tool::SendMessage(Tool::Request_Activate, "");
}

// Sorts the SDK's answer by status: "9" leads to activation, "1" goes on, and other values start a
// new try. An answer without a status, or one that is no JSON, is dropped without a new try.
void HarnothSDKManager::LoginResult(std::string jsonStr) {
    Say("LoginResult");
    Ref<Json> answer = Read(jsonStr);
    std::optional<std::string> status = StatusOf(answer);
    if (!status) return;
    if (status == "9") return Activate();
    if (status != "1") return LoginSoon();
    // The player changed the account from inside the game.
    Ref<UIManager> panels = UIManager::instance;
    // With either panel open, only the Logout event goes out and the token in this answer is not
    // checked.
    if (panels->HadOpenPanel(static_cast<int>(PANEL_ID::SetPanel)) ||
        panels->HadOpenPanel(static_cast<int>(PANEL_ID::LoginPanel2)))
        return Events().CallEvent(GameEventTypeDefine::Logout, {});
    // The same form serves twice: CheckToken posts it and later hands it to the listeners of
    // SDKLogin. The answer cannot be null here, since it had a status.
    Ref<HttpRequest::Form> form = New<HttpRequest::Form>();
    for (const char* field : {"userId", "game", "channelNo", "token"}) form->Set(field, answer->Text(field));
    CheckToken(form);
}

// The form is taken by value so that the coroutine's frame holds its own Ref across the wait.
// LoginResult's local variable may be gone by the time the request finishes, and a reference to it
// would dangle.
Task HarnothSDKManager::CheckToken(Ref<MyDictionary<std::string, std::string>> form) {
    Ref<HttpRequest> request = HttpRequest::PostForm(url, form);
    co_await request;
    Say("_SendAuthPkt");
    // A failed request is not posted again with the same token; LoginSoon starts over with a new
    // login at the SDK.
    if (!request->DataFailure().empty()) {
        Log::Warning("the publisher's login: " + request->DataFailure());
        LoginSoon();
        co_return;
    }
    if (StatusOf(Read(request->Body())) != "1") co_return;
    Events().CallEvent(GameEventTypeDefine::SDKLogin, form);
    harnothUserId = form->Get("userId");
}

void HarnothSDKManager::LogoutResult(std::string jsonStr) {
    Say("LogoutResult");
    // An empty CurLoadLevelName means there is nothing to leave, so even a successful answer is
    // then only logged.
    if (StatusOf(Read(jsonStr)) == "1" && !GameMain::CurLoadLevelName.empty()) GameMain::instance->LogOut({});
}

// ---- payments and sharing

void HarnothSDKManager::Share(std::string manner, std::string paramType, std::string paramTitle,
                              std::string paramDescription, std::string paramUrl) {
    if (!Enable) return;
    Say("Share");
    // The one address fills linkUrl, photoUri and videoUrl alike, whatever the type, because the
    // method takes no separate ones.
    Send(Tool::Request_Share, Make({{"manner", manner},
                                    {"params", Make({{"type", paramType},
                                                     {"title", paramTitle},
                                                     {"description", paramDescription},
                                                     {"linkUrl", paramUrl},
                                                     {"photoUri", paramUrl},
                                                     {"videoUrl", paramUrl}})}}));
}

// Takes the larger of the credited count and the latest paid number, so a purchase that is paid
// but not yet credited keeps its number. With 3 credited and none paid since, the next is 4; after
// 4 is paid it is 5, both while the list still holds 3 and once it holds 4.
int HarnothSDKManager::NextPurchase() {
    return std::max(Data().payModel->pays->Count(), Data().payModel->latestPaid) + 1;
}

/// What is paid is noted on the device until the game server confirms it.
void HarnothSDKManager::Pay(std::string currency, std::string notifyUri, std::string roleId, std::string extInfo,
                            std::string productName, std::string productId, int id, float money, int moneyType) {
    constexpr double SheetSeconds = 3;
    // Drops a repeat of the same extInfo within three seconds of real time. After an order at
    // 10.0, a repeat at 12.5 is ignored and one at 13.0 goes through. Another extInfo passes at
    // once, as PayResult's clearing of openOrder normally allows for the same one.
    if (!Enable || (extInfo == openOrder && Clock::RealTime() < orderedAt + SheetSeconds)) return;
    openOrder = extInfo;
    orderedAt = Clock::RealTime();
    Say("Pay");
    // Sent for each order that gets past the check above, whether or not it is paid in the end.
    ReportEvent(HarnothReportKey::AddCart, "15");
    Ref<DataPool> pool = DataPool::instance;
    int serverId = GameMain::instance->serverVo->serverId;
    // The parts are joined without separators: server 12, time 5000 and random 482913 give
    // "order125000482913". The random part has six digits and tells apart orders placed on one
    // server at the same time.
    std::string orderId = "order" + Number::ToText(serverId) + Number::ToText(pool->GetServerTime()) +
                          Number::ToText(Random::Int(100000, 999999));
    // The price travels as text in hundredths: 4.5 becomes "450".
    std::string price = Number::ToText(Number::ToInt(money * 100.0f));
    Ref<Json> order = Make({{"userId", harnothUserId}, {"zoneId", serverId}, {"money", price}, {"currency", currency}});
    const std::string& roleName = pool->roleVo->roleName;
    // The two platforms differ in more than order. Android also gets productName, and its last key
    // is showGameArea "0" where the other has noShowZone "1". A field meant for both must be added
    // to both lists.
    if (OverseaAndroid())
        Set(order, {{"notifyUri", notifyUri},
                    {"orderId", orderId},
                    {"roleId", roleId},
                    {"roleName", roleName},
                    {"extInfo", extInfo},
                    {"productName", productName},
                    {"productId", productId},
                    {"showGameArea", "0"}});
    else
        Set(order, {{"productId", productId},
                    {"orderId", orderId},
                    {"notifyUri", notifyUri},
                    {"extInfo", extInfo},
                    {"roleName", roleName},
                    {"roleId", roleId},
                    {"noShowZone", "1"}});
    Send(Tool::Request_Pay, order);
    // PayResult copies this number to latestPaid on success, and the note below is stored under
    // it.
    ordered = NextPurchase();
    // For login name "abc" and number 4 the key is "paylogabc4info". An order that fails does not
    // use up its number, so the next order's note replaces the failed one's.
    localStorage::setItem("paylog" + GameMain::instance->loginName + Number::ToText(ordered) + "info",
                          Make({{"productId", productId},
                                {"currency", currency},
                                {"price", price},
                                {"moneyType", moneyType},
                                {"orderId", orderId},
                                {"id", id}})
                              ->ToText());
}

void HarnothSDKManager::PayResult(std::string jsonStr) {
    Say("PayResult");
    // Cleared before the answer is read, so an unreadable answer also ends the wait for this
    // order.
    openOrder.clear();
    std::optional<std::string> status = StatusOf(Read(jsonStr));
    if (!status) return;
    // Set before the event, so listeners to PaySuccess already find the new number. Any other
    // status leaves it alone, and the number is given out again.
    if (status == "1") Data().payModel->latestPaid = ordered;
    Events().CallEvent(status == "1" ? GameEventTypeDefine::PaySuccess : GameEventTypeDefine::PayFail,
                       Ref<HarnothSDKManager>(this));
}

// ---- reports

void HarnothSDKManager::ReportEvent(std::string eventKey, std::string type) {
    if (!Enable) return;
    Say("ReportEvent");
    Send(Tool::Request_ReportEvent,
         Make({{"plugName", "FF"}, {"eventKey", eventKey}, {"eventValue", Make({{"type", type}})}}));
}

// Does not test Enable itself, so each public report has to do so before calling it. The same
// holds for ReportLog.
void HarnothSDKManager::ReportBase(const std::string& eventKey, const Ref<Json>& eventValue) {
    Send(Tool::Request_ReportBase, Make({{"plugName", "FF"}, {"eventKey", eventKey}, {"eventValue", eventValue}}));
}

// Posts the whole report as JSON text in the single form field "params". The action becomes part
// of the path: "addMgLoginLog" ends it with "mg_log!addMgLoginLog.action". No caller waits for the
// outcome.
void HarnothSDKManager::ReportLog(const std::string& action, const Ref<Json>& report) {
    Say(Secrets::TextWithout(report));
    Ref<HttpRequest::Form> form = New<HttpRequest::Form>();
    form->Set("params", report->ToText());
    HttpRequest::PostForm(Settings::Text("harnothLogServer") + "/api/mg_log!" + action + ".action", form)
        ->FinishAlone();
}

// Builds the fields shared by the log server's reports; the callers add their own to the returned
// object.
Ref<Json> HarnothSDKManager::GetCommonReportJson() {
    Ref<GameMain> game = GameMain::instance;
    std::string channel = OverseaAndroid() ? "310001" : "410001";
    // The channel is put in front of the user id, so id "77" becomes "31000177" on overseas
    // Android and "41000177" elsewhere.
    std::string accountName = channel + harnothUserId;
    Ref<MyDateTime> now = MyDateTime::OfServer(Data().GetServerTime());
    char date[40];
    // Fields after the year are padded to two digits, so 7 is printed as 07. With a four-digit
    // year the text has 19 characters, well within the buffer.
    std::snprintf(date, sizeof date, "%d-%02d-%02d %02d:%02d:%02d", now->_year, now->_month, now->_day, now->_hour,
                  now->_minute, now->_seconds);
    // The sign is the MD5 of account name, key and date joined in that order. createDate must be
    // the very text that was hashed, which is why the date is formatted once and used for both.
    return Make({{"gameType", 1},
                 {"gameCode", "11"},
                 {"channel", channel},
                 {"accountName", accountName},
                 {"osVer", Device::SystemName()},
                 {"terminInfo", Device::Model()},
                 {"mac", game->mac},
                 {"imei", game->imei},
                 {"createDate", std::string(date)},
                 {"sign", Digest::Md5Hex(accountName + key + date)}});
}

void HarnothSDKManager::ReportRegister() {
    if (!Enable) return;
    Say("ReportRegister");
    ReportBase("Register,Register", Make({{"type", "2"}, {"userId", harnothUserId}}));
}

// The two reports carry the same facts in different types. The phone's side gets text throughout,
// so credit 50 goes as "50" and level "12" unchanged; the log server gets the numbers 50 and 12.
void HarnothSDKManager::ReportLogin(std::string zoneId, std::string roleId, std::string roleName, std::string roleLevel,
                                    std::string zoneName, int creditAccount) {
    if (!Enable) return;
    Say("ReportLogin");
    ReportBase("login,login", Make({{"type", "4"},
                                    {"userId", harnothUserId},
                                    {"creditAccount", Number::ToText(creditAccount)},
                                    {"loginMode", "1"},
                                    {"loginType", "1"},
                                    {"newAccount", Number::ToText(firstLogin)},
                                    {"roleName", roleName},
                                    {"roleId", roleId},
                                    {"roleLevel", roleLevel},
                                    {"serverName", zoneName},
                                    {"serverId", zoneId}}));
    Ref<Json> report = GetCommonReportJson();
    Set(report, {{"roleName", roleName},
                 {"roleId", roleId},
                 {"roleLevel", Number::ParseInt(roleLevel)},
                 {"serverName", zoneName},
                 {"serverId", zoneId},
                 {"loginMode", 1},
                 {"loginType", 1},
                 {"newAccount", firstLogin},
                 {"creditAccount", creditAccount}});
    ReportLog("addMgLoginLog", report);
}

/// Not the same as a login: the publisher gets the keys in another order.
void HarnothSDKManager::ReportLogout(std::string zoneId, std::string roleId, std::string roleName,
                                     std::string roleLevel, std::string zoneName, int creditAccount) {
    if (!Enable) return;
    Say("ReportLogout");
    // The event key and type "4" are those of a login too; by value, it is loginMode "2" instead
    // of "1" that marks a logout.
    ReportBase("login,login", Make({{"type", "4"},
                                    {"userId", harnothUserId},
                                    {"creditAccount", Number::ToText(creditAccount)},
                                    {"loginMode", "2"},
                                    {"loginType", "1"},
                                    {"newAccount", Number::ToText(firstLogin)},
                                    {"roleId", roleId},
                                    {"roleName", roleName},
                                    {"roleLevel", roleLevel},
                                    {"serverName", zoneName},
                                    {"serverId", zoneId}}));
    Ref<Json> report = GetCommonReportJson();
    Set(report, {{"roleName", roleName},
                 {"roleId", roleId},
                 {"serverName", zoneName},
                 {"serverId", zoneId},
                 {"loginMode", 2},
                 {"loginType", 1},
                 {"roleLevel", Number::ParseInt(roleLevel)},
                 {"newAccount", firstLogin},
                 {"creditAccount", creditAccount}});
    ReportLog("addMgLoginLog", report);
}

void HarnothSDKManager::ReportCreateRole(std::string zoneId, std::string roleId, std::string roleName,
                                         std::string zoneName) {
    if (!Enable) return;
    Say("ReportCreateRole");
    ReportBase("Charactar,Charactar", Make({{"type", "3"},
                                            {"userId", harnothUserId},
                                            {"roleName", roleName},
                                            {"roleId", roleId},
                                            {"serverName", zoneName},
                                            {"serverId", zoneId}}));
    Ref<Json> report = GetCommonReportJson();
    // This report has no role level, and all four added values stay text, so nothing is converted
    // for the log server.
    Set(report, {{"roleName", roleName}, {"roleId", roleId}, {"serverName", zoneName}, {"serverId", zoneId}});
    ReportLog("addMgCreateRoleLog", report);
}

// Money type, currency, product, price and order id are also fields of the note that Pay stores.
// The price is passed on as given, without another conversion to hundredths.
void HarnothSDKManager::ReportPay(std::string zoneId, std::string roleId, std::string roleName, std::string roleLevel,
                                  std::string zoneName, int moneyType, std::string currency, std::string productId,
                                  std::string price, std::string orderId) {
    if (!Enable) return;
    Say("ReportPay");
    ReportBase("Purchase,Purchase", Make({{"type", "5"},
                                          {"userId", harnothUserId},
                                          {"moneyType", Number::ToText(moneyType)},
                                          {"roleName", roleName},
                                          {"roleId", roleId},
                                          {"roleLevel", roleLevel},
                                          {"serverName", zoneName},
                                          {"serverId", zoneId},
                                          {"orderId", orderId},
                                          {"payChannel", "iap"},
                                          {"currency", currency},
                                          {"price", price}}));
    Ref<Json> report = GetCommonReportJson();
    // "extend" holds JSON turned into text inside the report, so a reader has to parse it a second
    // time to reach currency and productId. The product id appears only in this report, not in the
    // one above.
    Set(report, {{"type", 1},
                 {"moneyType", moneyType},
                 {"roleName", roleName},
                 {"roleId", roleId},
                 {"roleLevel", Number::ParseInt(roleLevel)},
                 {"serverName", zoneName},
                 {"serverId", zoneId},
                 {"orderId", orderId},
                 {"extend", Make({{"currency", currency}, {"productId", productId}})->ToText()},
                 {"price", price}});
    ReportLog("addMgChargeLog", report);
}

void HarnothSDKManager::ReportLevelUp(std::string, std::string, std::string, std::string, std::string, int64_t) {}
