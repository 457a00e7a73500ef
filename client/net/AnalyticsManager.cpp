/*
 * Notes a payment in local storage before it starts and empties the note when it succeeds. Both
 * steps find the note through PaymentKey, with a number taken from the count of payments in the
 * pay model. The remaining methods have empty bodies.
 */
#include "client/net/AnalyticsManager.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/localStorage.h"
#include "client/mainhub/MainPanel.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

Ref<AnalyticsManager> AnalyticsManager::instance;

AnalyticsManager::AnalyticsManager() {
    // The first object made stays the shared one; later ones do not replace it.
    if (!instance) instance = this;
}

std::string AnalyticsManager::PaymentKey(int number) {
    // The role's id is part of the key, so roles on the same device have separate notes.
    return "paylog" + Data().roleVo->roleId + Number::ToText(number);
}

/// An order without a known product is not noted; it is up to the server to refuse it.
void AnalyticsManager::AddPayment(std::string ext, std::string type) {
    Ref<DataPool> pool = DataPool::instance;
    std::vector<std::string> order = Text::Split(ext, MainPanel::splitString);
    // Four parts give index 4 - 3 = 1; a user id with one separator makes five, and index 2. Two
    // or three parts use index 1.
    int product = 0;
    Ref<StaticChongZhiVo> row;
    // User, product, price and server. Counted from the end, since a user's id may contain the separator.
    if (order.size() > 1 && Number::TryInt(order[order.size() < 4 ? 1 : order.size() - 3], product))
        row = Tables().staticChongZhiPool->GetStaticDataVo(product);
    if (!row) return Log::Warning("a payment of no known product");
    // One above the present count. PaySuccess uses the count itself, so it finds this note only
    // after pays has grown by one.
    int number = pool->payModel->pays->Count() + 1;
    std::string payment = "pay##" + Number::ToText(pool->GetServerTime()) + Number::ToText(Random::Int(0, 9999999)) +
                          "#" + Number::ToText(number);
    localStorage::setItem(PaymentKey(number), payment);
    localStorage::setItem(PaymentKey(number) + "info",
                          Text::Join({payment, type, Number::ToText(row->rmb)}, MainPanel::splitString));
}

void AnalyticsManager::PaySuccess() {
    std::string key = PaymentKey(Data().payModel->pays->Count());
    // The note is emptied, not removed, and its "info" entry stays.
    if (!localStorage::getItem(key).empty()) localStorage::setItem(key, "");
}

// For scripts.
void AnalyticsManager::InitAccount() {}
void AnalyticsManager::OnPurchase(std::string, int, double) {}
void AnalyticsManager::BeginQuest(std::string) {}
void AnalyticsManager::SuccessQuest(std::string) {}
void AnalyticsManager::FailQuest(std::string) {}
void AnalyticsManager::OnSelfEvent(std::string, Ref<MyDictionary<std::string, Value>>) {}
