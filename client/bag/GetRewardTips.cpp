#include "client/bag/GetRewardTips.h"

#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/model/ResponseSuccessData.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItemPanel.h"
#include "client/ui/rewards/RewardRows.h"

namespace {
/// Coins by their types.
constexpr struct {
    int type;
    const char* nameKey;
} coins[] = {{1, "JB0001"},         {3, "xuezhan0038"},  {4, "xuezhan0036"}, {10, "diwupi0005"}, {14, "xuejing0002"},
             {18, "dishiwupi0230"}, {19, "xuejing0001"}, {25, "diwupi0004"}, {26, "diwupi0006"}, {29, "diwupi0003"},
             {30, "diwupi0007"},    {32, "diwupi0002"},  {34, "diwupi0001"}, {40, "dishipi0170"}};

std::string NameOfReward(int type, int id) {
    StaticDataPool& tables = *StaticDataPool::instance;
    if (type == ResourceType::DROP_COMMONITEM) {
        if (Ref<StaticItemVo> item = tables.staticItemPool->GetStaticDataVo(id)) return item->name;
    } else if (type == ResourceType::DROP_EQUIP) {
        if (Ref<StaticEquipVo> equip = tables.staticEquipPool->GetStaticDataVo(id)) return equip->name;
    } else if (type == ResourceType::DROP_HERO) {
        if (Ref<StaticHeroVo> hero = tables.staticHeroPool->GetStaticDataVo(id)) return hero->heroName;
    }
    for (const auto& coin : coins)
        if (coin.type == type) return Tr(coin.nameKey);
    return "";
}
}

Ref<List<std::string>> GetRewardTips::GetItemDesc(std::string reward) {
    Ref<List<std::string>> lines = NewList();
    for (const std::string& entry : *RewardRows::Merge(reward)) {
        std::vector<std::string> fields = Text::Split(entry, "|");
        std::string name = NameOfReward(Number::ParseInt(fields[0]), Number::ParseInt(fields[1]));
        if (!name.empty()) lines->Add(name + " +" + fields[2]);
    }
    return lines;
}

void GetRewardTips::DropItem(bool ifShowIcon) {
    const std::string& reward = Data().tipData->param2;
    for (const std::string& line : *GetItemDesc(reward)) Tip(line);
    if (!ifShowIcon) return;
    for (const std::string& entry : Text::Split(reward, "#")) {
        if (entry.empty()) continue;
        if (Ref<DropItemPanel> panel = Panels().Open<DropItemPanel>(PANEL_ID::DropItemPanel)) panel->Create(entry, 0);
        return;
    }
}
