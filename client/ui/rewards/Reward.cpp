/*
 * Turns reward text into values and back, and finds how a reward is shown. Text is read entry by
 * entry through Parse, may be summed by Merge, and is written again by ToText or Join. Name, Icon
 * and Rarity all ask LookOf, which tries the config tables first and the list of currencies after
 * them. Nothing is kept between calls, so each of them looks the reward up anew.
 */
#include "client/ui/rewards/Reward.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticItemPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"

namespace {
// Types that Merge sums whatever their ids. This list and the table below differ: 2 and 16 have no
// entry there, while 41 to 47 have one but keep their ids in a sum.
constexpr int coins[] = {1, 2, 3, 4, 10, 14, 16, 18, 19, 25, 26, 29, 30, 32, 34, 40};

/// Rewards that are no thing of their own: a picture and a name. Titles differ by the player's side in the plane war.
struct Currency {
    int type;
    const char* picture;
    const char* nameKey;
    const char* otherSide = nullptr;
};
constexpr Currency currencies[] = {
    {1, "jinbibi01", "JB0001"},
    {3, "rmb", "xuezhan0038"},
    {4, "rongyu", "xuezhan0036"},
    {10, "ronglianzhi", "diwupi0005"},
    {14, "jingyan", "xuejing0002"},
    {18, "jibanzhi", "dishiwupi0248"},
    {19, "xuejingshi", "dishiwupi0249"},
    {25, "tianfudian", "diwupi0004"},
    {26, "wujinbi01", "diwupi0006"},
    {29, "taozhuangsuipianBig", "diwupi0003"},
    {30, "laxiangbi", "diwupi0007"},
    {32, "shenqisuipian", "diwupi0002"},
    {34, "migongbi", "diwupi0001"},
    {40, "zhenyingbi", "dishipi0170"},
    {41, "icon_wmch_01", "chengjiu0002", "icon_wmch_02"},
    {42, "icon_wmch_03", "chengjiu0002", "icon_wmch_04"},
    {43, "icon_wmch_05", "chengjiu0002", "icon_wmch_06"},
    {44, "icon_wmch_07", "chengjiu0002", "icon_wmch_08"},
    {45, "icon_wmch_10", "chengjiu0002", "icon_wmch_09"},
    {46, "icon_wmch_12", "chengjiu0002", "icon_wmch_13"},
    {47, "icon_wmch_14", "chengjiu0002"},
};

/// What the tables say about a reward.
struct Look {
    std::string name;
    std::string picture;
    Ref<Picture> (ResourceManager::*load)(std::string) = &ResourceManager::GetPublicIcon;
    int rarity = 1;
};

// A table row wins. A missing row falls out of the switch to the currencies and, failing those
// too, to an empty name and picture with the rarity of the type alone.
Look LookOf(const Reward& reward) {
    int rarity = ResourceType::GetResourceRare(reward.type);
    switch (reward.type) {
        case ResourceType::DROP_COMMONITEM:
            if (Ref<StaticItemVo> row = Tables().staticItemPool->GetStaticDataVo(reward.id)) {
                bool isFigure = DropItem::GetLaXiangIdList(reward.id);
                return {row->name, row->icon,
                        isFigure ? &ResourceManager::GetHeroIcon : &ResourceManager::GetPublicIcon, row->color};
            }
            break;
        case ResourceType::DROP_EQUIP:
            if (Ref<StaticEquipVo> row = Tables().staticEquipPool->GetStaticDataVo(reward.id))
                return {row->name, row->icon, &ResourceManager::GetEquipIcon, row->color};
            break;
        case ResourceType::DROP_HERO:
            if (Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(reward.id))
                return {row->heroName, row->icon, &ResourceManager::GetHeroIcon, row->color};
            break;
        case ResourceType::DROP_ZHUANGBAN:
            if (auto row = Tables().staticJiaYuanZhuangBanPool->GetStaticDataVo(reward.id))
                return {row->desc, "ZhuangBan/" + row->icon + "-1", &ResourceManager::GetJiaYuan, rarity};
            break;
    }
    for (const Currency& currency : currencies) {
        if (currency.type != reward.type) continue;
        // The null check comes first, so the war's data is read only for entries with a second
        // picture. Type 47 has none and looks the same to both sides.
        bool otherSide = currency.otherSide && Data().weiMianZhanModel->data->zhenying != 1;
        return {.name = Tr(currency.nameKey),
                .picture = otherSide ? currency.otherSide : currency.picture,
                .rarity = rarity};
    }
    return {.rarity = rarity};
}
}

// With two fields the second is read as id and as count: "1|500" gives id 500 and count 500, while
// "1|7|500" gives id 7 and count 500. Fields after the third are ignored.
std::optional<Reward> Reward::Parse(std::string_view entry) {
    std::vector<std::string_view> fields = Text::SplitViews(entry, "|");
    Reward reward;
    if (fields.size() < 2 || !Number::TryInt(fields[0], reward.type)) return std::nullopt;
    // With two fields a failure here decides nothing: the number may be too large for an id and
    // still be a good count.
    if (!Number::TryInt(fields[1], reward.id) && fields.size() > 2) return std::nullopt;
    if (!Number::TryLong(fields[fields.size() > 2 ? 2 : 1], reward.count)) {
        if (fields.size() == 2) return std::nullopt;
        // With three fields a readable type and id are enough to keep the entry.
        reward.count = 0;
    }
    return reward;
}

std::vector<Reward> Reward::ParseAll(std::string_view text) {
    std::vector<Reward> rewards;
    for (std::string_view entry : Text::SplitViews(text, "#"))
        if (std::optional<Reward> reward = Parse(entry)) rewards.push_back(*reward);
    return rewards;
}

// Two bars mean three fields, so "1|500" is dropped here though ParseAll takes it.
std::vector<Reward> Reward::ParseWhole(std::string_view text) {
    std::vector<Reward> rewards;
    for (std::string_view entry : Text::SplitViews(text, "#"))
        if (std::ranges::count(entry, '|') >= 2)
            if (std::optional<Reward> reward = Parse(entry)) rewards.push_back(*reward);
    return rewards;
}

// Works on copies, so the input keeps its ids. "1|5|100" and "1|7|50" become "1|-1|150"; with 1 in
// apart they stay two entries. Summing the result again with the same apart changes nothing, as a
// coin's new id depends on its type alone.
std::vector<Reward> Reward::Merge(const std::vector<Reward>& rewards, std::span<const int> apart) {
    std::vector<Reward> totals;
    for (Reward reward : rewards) {
        if (reward.IsCoin() && std::ranges::count(apart, reward.type) == 0) reward.id = -reward.type;
        auto known = std::ranges::find_if(
            totals, [&](const Reward& total) { return total.type == reward.type && total.id == reward.id; });
        if (known == totals.end()) totals.push_back(reward);
        else known->count += reward.count;
    }
    return totals;
}

// Empty for no rewards. Each entry gets three fields, so ParseWhole can read the text back.
std::string Reward::Join(const std::vector<Reward>& rewards) {
    std::string text;
    for (const Reward& reward : rewards) text += (text.empty() ? "" : "#") + reward.ToText();
    return text;
}

std::string Reward::ToText() const {
    return std::to_string(type) + "|" + std::to_string(id) + "|" + std::to_string(count);
}

bool Reward::IsCoin() const { return std::find(std::begin(coins), std::end(coins), type) != std::end(coins); }

bool Reward::IsThing() const {
    return type == ResourceType::DROP_COMMONITEM || type == ResourceType::DROP_EQUIP || type == ResourceType::DROP_HERO;
}

std::string Reward::Name() const { return LookOf(*this).name; }

Ref<Picture> Reward::Icon() const {
    Look look = LookOf(*this);
    // The look carries the manager's method for its kind of picture; without a picture's name that
    // method is not called.
    return look.picture.empty() ? nullptr : (*ResourceManager::instance.*look.load)(look.picture);
}

int Reward::Rarity() const { return LookOf(*this).rarity; }

Color Reward::NameColor() const { return IsThing() ? AITool::GetRareColor(Rarity()) : Color::White(); }
