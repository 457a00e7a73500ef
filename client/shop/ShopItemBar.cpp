/*
 * Fills one shelf of a shop list, putting the goods into the cells in order. A cell past the end
 * of the list, or at a null place, is hidden. The title is worked out from the goods alone, so
 * ShopPanel can call TitleOf before the row exists.
 */
#include "client/shop/ShopItemBar.h"

#include "client/config/StaticEquipPool.h"
#include "client/config/StaticShopPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"
#include "client/shop/ShopGoods.h"
#include "client/shop/ShopItemCell.h"
#include "client/shop/ShopPanel.h"

void ShopItemBar::Create(Value data) {
    this->data = data.As<List<Ref<StaticShopVo>>>();
    Show();
}

void ShopItemBar::Show() {
    for (int i = 0; i < cells->Count(); ++i) {
        Ref<StaticShopVo> goods = i < data->Count() ? data->At(i) : nullptr;
        cells->At(i)->GetNode()->Active(static_cast<bool>(goods));
        cells->At(i)->CreateData(goods);
    }
    if (txtTitle) txtTitle->SetText(TitleOf(data));
}

std::string ShopItemBar::TitleOf(RefList<StaticShopVo> shelf) {
    Ref<StaticShopVo> first = shelf->Find([](const Ref<StaticShopVo>& goods) { return static_cast<bool>(goods); });
    if (!first) return "";
    // Tested before the equipment, so gear in the gold shop stays under the shop's one title
    // instead of its level.
    if (first->shopId == ShopPanel::P_JINBI) return Tr("shangdian0001");
    if (Ref<StaticEquipVo> piece = ShopGoods::EquipOf(first)) return HeroLook::LevelText(piece->zhuangdeng);
    return Tr(first->itemType == ResourceType::DROP_HERO ? "shengji0002" : "shangdian0005");
}
