#pragma once

#include "engine/prelude.h"

/// Hears what the player does, for a service that a script may attach. By itself it only notes every payment on
/// the device before it starts.
class AnalyticsManager : public Object {
public:
    AnalyticsManager();

    static Ref<AnalyticsManager> instance;

    void InitAccount();
    /// `ext` is the order's text, `type` how it is paid.
    void AddPayment(std::string ext, std::string type);
    void PaySuccess();
    void OnPurchase(std::string item, int itemNumber, double priceInVirtualCurrency);
    void BeginQuest(std::string id);
    void SuccessQuest(std::string id);
    void FailQuest(std::string id);
    void OnSelfEvent(std::string id, Ref<MyDictionary<std::string, Value>> parameters);

private:
    /// Where the payment with this number is noted.
    static std::string PaymentKey(int number);
};
