#pragma once

#include "engine/prelude.h"

/// The publisher's names of what it wants to hear about.
class HarnothReportKey {
public:
    static inline const std::string Level10 = "Level10,Level10";
    static inline const std::string Level20 = "Level20,Level20";
    static inline const std::string Level30 = "Level30,Level30";
    static inline const std::string MonthlyCard = "Monthly Card,Monthly Card";
    static inline const std::string QuarterCard = "Quarter card,Quarter card";
    static inline const std::string Card = "Card,Card";
    static inline const std::string Buy99_99 = "Buy99.99,Buy99.99";
    static inline const std::string Buy49_99 = "Buy49.99,Buy49.99";
    static inline const std::string CompleteTutorial = "CompleteTutorial,CompleteTutorial";
    static inline const std::string AddCart = "AddCart,AddCart";
};

/// The publisher's SDK on the overseas builds: accounts, payments, sharing and reports. On other builds it is not
/// enabled and every call does nothing.
class HarnothSDKManager : public Object {
public:
    HarnothSDKManager();

    static Ref<HarnothSDKManager> instance;
    static Ref<HarnothSDKManager> GetInstance();

    bool Enable = false;
    std::string url;  // checks the SDK's login tokens
    std::string harnothUserId;
    std::string key;  // signs the reports to the publisher's log server
    int firstLogin = 2;

    void Login();
    /// In a second, for a login that came to nothing: no screen offers the player a way to try again.
    void LoginSoon();
    void Logout();
    void AccountCenter();
    void Activate();
    void Share(std::string manner, std::string paramType, std::string paramTitle, std::string paramDescription,
               std::string paramUrl);
    /// The same order is not placed again while the SDK's sheet may still be coming up for it.
    void Pay(std::string currency, std::string notifyUri, std::string roleId, std::string extInfo,
             std::string productName, std::string productId, int id, float money, int moneyType);
    void ReportEvent(std::string eventKey, std::string type);
    void ReportRegister();
    void ReportLogin(std::string zoneId, std::string roleId, std::string roleName, std::string roleLevel,
                     std::string zoneName, int creditAccount);
    void ReportLogout(std::string zoneId, std::string roleId, std::string roleName, std::string roleLevel,
                      std::string zoneName, int creditAccount);
    void ReportCreateRole(std::string zoneId, std::string roleId, std::string roleName, std::string zoneName);
    void ReportPay(std::string zoneId, std::string roleId, std::string roleName, std::string roleLevel,
                   std::string zoneName, int moneyType, std::string currency, std::string productId, std::string price,
                   std::string orderId);
    /// For scripts.
    void ReportLevelUp(std::string zoneId, std::string roleId, std::string roleName, std::string roleLevel,
                       std::string zoneName, int64_t roleCTime);
    Ref<Json> GetCommonReportJson();

    void LoginResult(std::string jsonStr);
    void LogoutResult(std::string jsonStr);
    void PayResult(std::string jsonStr);

private:
    Task CheckToken(Ref<MyDictionary<std::string, std::string>> form);
    void LoginAgain(Value);
    /// To the phone's side: what happened, for the publisher's statistics.
    void ReportBase(const std::string& eventKey, const Ref<Json>& eventValue);
    /// To the publisher's log server.
    void ReportLog(const std::string& action, const Ref<Json>& report);

    /// The number that the purchase will have once the game server has credited it. Those that were paid and are not
    /// credited yet come before it.
    int NextPurchase();

    // The order that has no result yet, and the real time at which it was placed.
    std::string openOrder;
    double orderedAt = 0;

    int ordered = 0;  // the number of the latest order
};
