/*
 * Takes in the server's lists of purchases, reports credited payments to the analytics, and
 * answers what was bought and how often. Update walks back from the newest purchase number and
 * looks in local storage for a record under each, until it meets a number without one. A record is
 * emptied before it is parsed and reported, while the events for certain products go out a moment
 * later through the time line.
 */
#include "client/model/PayModel.h"

#include "client/config/StaticActivePool.h"
#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/core/TimeLine.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/HarnothSDKManager.h"
#include "client/prelude.h"

// With 5 purchases and records under 5 and 4, both are reported and the walk ends at 3. A repeated
// message finds the records empty and reports nothing twice.
void PayModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    // One message may credit several payments: those that were made while the game was closed.
    for (int number = pays->Count(); number > 0 && ReportPendingPay(number); --number) {
    }
}

/// A payment leaves a record under the number that the purchase will have once the server has credited it. False when
/// there is none.
bool PayModel::ReportPendingPay(int number) {
    Ref<GameMain> game = GameMain::instance;
    // The login name keeps the accounts on one device apart: for "ann" and number 3 the key is
    // "paylogann3info".
    const std::string place = "paylog" + game->loginName + Number::ToText(number) + "info";
    const std::string saved = localStorage::getItem(place);
    // Where the role id equals the login name, the analytics keep their own note under this key.
    if (saved.empty() || saved.starts_with("pay##")) return false;
    // Emptied first: a damaged record must not stop the messages to come.
    localStorage::setItem(place, "");
    try {
        // All fields are read before the first report goes out, so a record that fails on one of
        // them sends nothing.
        Ref<Json> record = Json::Parse(saved);
        const std::string productId = record->Text("productId");
        const int moneyType = record->Int("moneyType");
        const std::string currency = record->Text("currency");
        const std::string price = record->Text("price");
        const std::string orderId = record->Text("orderId");
        if (record->Has("id")) ReportProduct(record->Int("id"));
        Ref<RoleVo> role = Data().roleVo;
        HarnothSDKManager::GetInstance()->ReportPay(
            Number::ToText(game->serverVo->serverId), game->loginName, role->roleName, Number::ToText(role->level),
            game->serverVo->serverName, moneyType, currency, productId, price, orderId);
        Log::Info("reported payment " + Number::ToText(number));
    } catch (const BadJson& error) {
        Log::Warning("the record of payment " + Number::ToText(number) + " cannot be read: " + error.what());
    }
    // A damaged record counts as found too, so that the walk goes on to the lower numbers.
    return true;
}

// The tests do not exclude each other: one product can send an event for its id and another for
// its price.
void PayModel::ReportProduct(int id) {
    if (id == 1) ReportSoon(HarnothReportKey::MonthlyCard, "6");
    if (id == 2) ReportSoon(HarnothReportKey::QuarterCard, "7");
    if (id == 3) ReportSoon(HarnothReportKey::Card, "8");
    auto row = Tables().staticChongZhiPool->GetStaticDataVo(id);
    if (row && row->rmb == 648) ReportSoon(HarnothReportKey::Buy99_99, "9");
    if (row && row->rmb == 328) ReportSoon(HarnothReportKey::Buy49_99, "10");
}

// Key and type travel as one packed value. SendReport takes them out by position, so the order
// here and there must stay the same.
void PayModel::ReportSoon(std::string key, std::string type) {
    TimeLine::GetInstance()->AddTimeEvent(&PayModel::SendReport, 0.1f, Pack(key, type), GameMain::instance->GetNode());
}

void PayModel::SendReport(Value keyAndType) {
    Ref<List<Value>> report = keyAndType.As<List<Value>>();
    HarnothSDKManager::GetInstance()->ReportEvent(report->At(0).Get<std::string>(), report->At(1).Get<std::string>());
}

namespace {
int HowOften(const Ref<List<int>>& ids, int wanted) {
    int count = 0;
    for (int id : *ids) count += id == wanted;
    return count;
}
}

// This looks in allPays while HadSamePay counts in pays, so the two answer from different lists.
bool PayModel::IsBought(int productId) { return allPays->Contains(productId); }
int PayModel::HadSamePay(int productId) { return HowOften(pays, productId); }
int PayModel::GetHadBuyXinYuanLiBaoMeiRi(int libaoId) { return HowOften(dayPays, libaoId); }
int PayModel::GetHadBuyXinYuanLiBaoMeiQi(int libaoId) { return HowOften(xinyuanPays, libaoId); }

// The type picks the list: 1 for the day, 2 for the week, 3 for the month. Another type counts as
// not bought.
bool PayModel::GetHadBuyChaoZhiLiBao(int libaoId, int type) {
    switch (type) {
        case 1: return dayPays->Contains(libaoId);
        case 2: return weekPays->Contains(libaoId);
        case 3: return monthPays->Contains(libaoId);
        default: return false;
    }
}

bool PayModel::IfByRiLiBao() {
    // Both ends belong to the range: 20000 and 20099 count, 20100 does not.
    for (int id : *dayPays)
        if (id >= 20000 && id <= 20099) return true;
    return false;
}

// Needs at least one purchase in pays and a reward that is not claimed yet.
bool PayModel::CanRewardShouChong() { return !rewardShouChong && !pays->IsEmpty(); }

int PayModel::GetLeiChongDangCi() {
    const int rewardsInStep = 15;
    // Sorts the member itself, largest id first. The step below depends on the count alone, not on
    // this order.
    leijiChongReward->Sort([this](int first, int second) { return sortNumber(first, second); });
    if (leijiChongReward->IsEmpty()) return 1;
    // Each 15 claimed rewards complete a step: 14 give step 1, 15 give 2 and 30 give 3. The dangci
    // of the last table row is the ceiling, which relies on that row having the highest.
    const int next = leijiChongReward->Count() / rewardsInStep + 1;
    auto rows = Tables().staticActivePool->GetStaticDataVoByType(7);
    return rows->IsEmpty() ? 1 : std::min(next, rows->Last()->dangci);
}

// A larger first number gives -1 and so comes first: 9 stands before 4.
int PayModel::sortNumber(int first, int second) { return first > second ? -1 : first == second ? 0 : 1; }

bool PayModel::Shop9Zhe() { return false; }
bool PayModel::EquipStreng9Zhe() { return false; }
bool PayModel::ShiLian9Zhe() { return false; }
