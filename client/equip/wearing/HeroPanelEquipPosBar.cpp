/*
 * Supplies the slot filter strip with its entries and each entry with its pair of sprites. One
 * table serves both: its order is the order in the strip, where the entry for all slots stands
 * fifth of nine, and ShowView searches it by position for the sprite names. A new slot therefore
 * needs only a new row there.
 */
#include "client/equip/wearing/HeroPanelEquipPosBar.h"

#include "client/core/constants/EquipDefine.h"
#include "client/prelude.h"

namespace {
struct Entry {
    int pos;
    const char *selected, *unselected;
};
/// In the strip's order.
constexpr Entry entries[] = {
    {EquipDefine::TOUKUI, "toukui02", "toukui01"},
    {EquipDefine::YIFU, "shangyi02", "yifu01"},
    {EquipDefine::JIANBAN, "jianjia02", "jianjia01"},
    {EquipDefine::XIEZI, "xiezi02", "xiezi01"},
    {FilterBar::All, "all02", "all01"},
    {EquipDefine::XIANGLIAN, "xianglian02", "xianglian01"},
    {EquipDefine::JIEZHI, "jiezhi02", "jiezhi01"},
    {EquipDefine::ZHUSHOU, "wuqi02", "wuqi01"},
    {EquipDefine::FUSHOU, "fushou02", "fushou01"},
};
}

void HeroPanelEquipPosBar::FillSlots(Ref<EndlessScrollView> strip) {
    Ref<List<int>> slots = NewList();
    for (const Entry& entry : entries) slots->Add(entry.pos);
    Fill(strip, "UI/HeroPanel/New/HeroPanelEquipPosBar", slots);
}

void HeroPanelEquipPosBar::ShowView() {
    auto entry = std::ranges::find(entries, pos, &Entry::pos);
    // A position that the table lacks keeps the sprites it already has.
    if (entry == std::end(entries)) return;
    const std::string prefix = "img_shaixuanbuwei_";
    imgSprite->SpriteName(prefix + entry->selected);
    imgSpriteNS->SpriteName(prefix + entry->unselected);
}
