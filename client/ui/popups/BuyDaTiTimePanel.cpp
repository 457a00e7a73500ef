/*
 * Sells quiz attempts for one of several currencies, on top of the number picker in BuyTimePanel.
 * CreateConfirm looks up the currency's name, and the inherited buttons change nowTime. The
 * overridden ShowCost prints that name behind the total, and Confirm hands currency, item and
 * number to the callback.
 */
#include "client/ui/popups/BuyDaTiTimePanel.h"

#include "client/prelude.h"

namespace {
const char* HerbKey(int item) {
    switch (item) {
        case 4000002: return "dishiwupi0226";
        case 4000003: return "dishiwupi0227";
        case 4000004: return "dishiwupi0228";
        case 4000019: return "dishiwupi0229";
        default: return "dishiwupi0225";
    }
}

std::string CurrencyName(int type, int herb) {
    switch (type) {
        case 1: return Tr("JB0001");
        case 2: return Tr(HerbKey(herb));
        case 3: return Tr("diwupi0006");
        case 4: return Tr("xuezhan0036");
        case 5: return Tr("juese0013");
        default: return "";
    }
}
}

void BuyDaTiTimePanel::CreateConfirm(int price, CallBackFunctionWithObject OK, int maxTime, Ref<List<int>> lit,
                                     int herb) {
    // `lit` needs at least two entries. The name has to be set before the base call, which already
    // runs ShowCost.
    nowZYtype = lit->At(0);
    iditem = lit->At(1);
    nowZiYuan = CurrencyName(nowZYtype, herb);
    BuyTimePanel::CreateConfirm(price, OK, maxTime);
}

void BuyDaTiTimePanel::ShowCost() {
    std::string count = std::to_string(nowTime);
    txtNum->SetText(count);
    std::string cost = std::to_string(static_cast<int64_t>(price) * nowTime) + " " + nowZiYuan;
    txtDesc->SetText(Tr("dishiwupi0223", cost, count));
}

void BuyDaTiTimePanel::Confirm() { OK(New<List<int>>(std::initializer_list<int>{nowZYtype, iditem, nowTime})); }
