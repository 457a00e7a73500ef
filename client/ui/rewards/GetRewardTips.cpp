/*
 * Puts rewards into words, as toasts or as lines of a description. GetItemDesc and DropItem both
 * have Sums parse and merge the text, then ask Words about each sum; the first collects the lines,
 * the second shows the toasts at once and can open an icon as well. Form travels along the whole
 * way and decides the phrasing. An empty string from a helper means that there is nothing to say,
 * and both callers leave it out.
 */
#include "client/ui/rewards/GetRewardTips.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticItemPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItemPanel.h"
#include "client/ui/rewards/Reward.h"

namespace {
using Kind = ResourceType;
// Toast is what DropItem asks for, Line what GetItemDesc asks for. Some kinds have words in just
// one of them.
enum class Form { Toast, Line };

struct Coin {
    int type;
    const char* nameKey;  // for toasts; none where they have words of their own
    const char* lineKey;
};
// A row without a name key ends in the last line of CoinText, which has one text for DROP_TILI and
// another for the rest, at present DROP_GONGXIAN. A further row of this sort needs its own words
// there.
constexpr Coin coins[] = {{Kind::DROP_YINGBI, "JB0001", "dishierpi0022"},
                          {Kind::DROP_TILI, nullptr, "dishierpi0023"},
                          {Kind::DROP_RMB, "xuezhan0038", "dishierpi0025"},
                          {Kind::DROP_RONGYU, "xuezhan0036", "dishierpi0026"},
                          {Kind::DROP_HUNLI, "diwupi0005", "dishierpi0027"},
                          {Kind::DROP_ROLE_EXP, "xuejing0002", "dishierpi0023"},
                          {Kind::DROP_GONGXIAN, nullptr, "dishierpi0028"},
                          {Kind::DROP_JIBANZHI, "xuezhan0037", "dishierpi0019"},
                          {Kind::DROP_XUEJING, "xuejing0001", "dishierpi0030"},
                          {Kind::DROP_TIANFU, "diwupi0004", "dishierpi0024"},
                          {Kind::DROP_WUJINGBI, "diwupi0006", "dishierpi0021"},
                          {Kind::DROP_TAOZHUANGSUIPIAN, "diwupi0003", "dishierpi0028"},
                          {Kind::DROP_LAXIANGBI, "diwupi0007", "dishierpi0029"},
                          {Kind::DROP_ShenQiSuiPian, "diwupi0002", "dishierpi0020"},
                          {Kind::DROP_YUANZHENGBI, "diwupi0001", "dishierpi0018"},
                          {Kind::DROP_ZHENYINGBI, "dishipi0170", "dishierpi0031"}};
constexpr int linesPerId[] = {Kind::DROP_TIANFU, Kind::DROP_TAOZHUANGSUIPIAN, Kind::DROP_ShenQiSuiPian,
                              Kind::DROP_YUANZHENGBI};

/// From `DROP_WMZ_1` on, by the player's side in the plane war.
constexpr struct {
    const char* tianQi;  // none: the name in the title table
    const char* feiLun;
} titleKeys[] = {{nullptr, "shouhuo0005"},       {"shouhuo0006", "shouhuo0007"}, {"shouhuo0008", "shouhuo0009"},
                 {"shouhuo0010", "shouhuo0011"}, {"shouhuo0012", "shouhuo0013"}, {"shouhuo0014", "shouhuo0015"},
                 {"shouhuo0016", "shouhuo0016"}};
constexpr int TianQiSide = 1, TianQiChampion = 200007;
constexpr const char* grades[] = {"C", "B", "A", "S", "SS", "SSS"};

// Gives a pointer into the constant table, or null for a type that is not a coin, which sends
// Words on to the other kinds.
const Coin* CoinOf(int type) {
    auto coin = std::ranges::find(coins, type, &Coin::type);
    return coin == std::end(coins) ? nullptr : coin;
}

std::vector<Reward> Sums(const std::string& text, Form form) {
    // Lines hand the types in linesPerId to the merge, toasts an empty list, so the same text may
    // give different sums in the two forms.
    return Reward::Merge(Reward::ParseWhole(text), form == Form::Line ? linesPerId : std::span<const int>());
}

std::string CoinText(const Coin& coin, const std::string& count, Form form) {
    if (form == Form::Line) return Tr(coin.lineKey, count);
    if (coin.nameKey) return Tr("diqipi0154", Tr(coin.nameKey)) + "+" + count;
    return Tr(coin.type == Kind::DROP_TILI ? "shouhuo0001" : "shouhuo0002") + count;
}

/// After Latin letters the "x" would read as part of the name.
std::string Counted(const std::string& name, const std::string& count) {
    // In UTF-8 the last byte of a Chinese character is 128 or more, that of a Latin letter less:
    // "Sword" and 3 give "Sword x3", while "金币" gives "金币x3". The cast is needed because char may
    // be signed, which would make high bytes negative. An empty name has no last byte and is
    // tested first.
    bool latin = !name.empty() && static_cast<unsigned char>(name.back()) < 128;
    return name + (latin ? " x" : "x") + count;
}

std::string ItemText(int id, const std::string& count, Form form) {
    Ref<StaticItemVo> item = Tables().staticItemPool->GetStaticDataVo(id);
    if (!item) return "";
    // A toast joins name and count itself; for a line the translated text places both.
    return form == Form::Toast ? Tr("diqipi0155") + Counted(item->name, count) : Tr("dishierpi0032", item->name, count);
}

std::string EquipLine(int id) {
    Ref<StaticEquipVo> piece = Tables().staticEquipPool->GetStaticDataVo(id);
    return piece ? Tr("dishierpi0033", piece->name) : "";
}

std::string HeroText(int id) {
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(id);
    if (!hero) return "";
    // Color 5 gives index 4, "SS". A color outside 1 to 6 leaves the grade empty, but the hero is
    // still named.
    std::string grade = hero->color >= 1 && hero->color <= std::ssize(grades) ? grades[hero->color - 1] : "";
    return Tr("diqipi0156", grade, hero->heroName);
}

std::string DecorationText(int id, const std::string& count, Form form) {
    Ref<StaticJiaYuanZhuangBanVo> decoration = Tables().staticJiaYuanZhuangBanPool->GetStaticDataVo(id);
    return decoration ? Tr(form == Form::Toast ? "shouhuo0003" : "shouhuo0004") + Counted(decoration->desc, count) : "";
}

std::string TitleToast(int type) {
    // The range guards the index into titleKeys, which needs one row for each type from DROP_WMZ_1
    // to DROP_WMZ_TIANXUAN in the same order.
    if (type < Kind::DROP_WMZ_1 || type > Kind::DROP_WMZ_TIANXUAN) return "";
    Ref<WeiMianZhanData> war = Data().weiMianZhanModel->data;
    const auto& [tianQi, feiLun] = titleKeys[type - Kind::DROP_WMZ_1];
    // The text is shared with talents, which put a name at its mark.
    const std::string gained(Text::Trim(Tr("diqipi0138", "")));
    // Without war data the feiLun text is used, as for any side but TianQiSide. The one null key
    // is tianQi in the first row, so the title table below is asked for DROP_WMZ_1 on that side
    // alone.
    if (const char* key = war && war->zhenying == TianQiSide ? tianQi : feiLun) return gained + Tr(key);
    Ref<StaticTitleVo> champion = Tables().staticTitlePool->GetStaticDataVo(TianQiChampion);
    return champion ? gained + ":" + champion->name : "";
}

std::string Words(const Reward& sum, Form form) {
    const std::string count = std::to_string(sum.count);
    // Coins come first because their words depend on the type alone; the kinds below look up an id
    // or a title.
    if (const Coin* coin = CoinOf(sum.type)) return CoinText(*coin, count, form);
    switch (sum.type) {
        case Kind::DROP_COMMONITEM: return ItemText(sum.id, count, form);
        // Equipment has words as a line but not as a toast, and titles the other way round. A hero
        // reads the same in both, without a count.
        case Kind::DROP_EQUIP: return form == Form::Line ? EquipLine(sum.id) : "";
        case Kind::DROP_HERO: return HeroText(sum.id);
        case Kind::DROP_ZHUANGBAN: return DecorationText(sum.id, count, form);
        default: return form == Form::Toast ? TitleToast(sum.type) : "";
    }
}
}

Ref<List<std::string>> GetRewardTips::GetItemDesc(std::string reward) {
    Ref<List<std::string>> lines = NewList();
    for (const Reward& sum : Sums(reward, Form::Line))
        if (std::string line = Words(sum, Form::Line); !line.empty()) lines->Add(line);
    return lines;
}

void GetRewardTips::DropItem(bool ifShowIcon) {
    for (const Reward& sum : Sums(Data().tipData->param2, Form::Toast)) {
        if (std::string toast = Words(sum, Form::Toast); !toast.empty()) Tip(toast);
        // The icon does not depend on the toast: equipment has no toast text but still gets its
        // panel.
        if (!ifShowIcon) continue;
        if (auto popup = Panels().Open<DropItemPanel>()) popup->Create(sum.ToText(), sum.type);
    }
}
