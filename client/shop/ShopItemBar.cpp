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
    ShowTitle();
}

void ShopItemBar::ShowTitle() {
    if (ShopPanel::NowType == ShopPanel::P_JINBI) return txtTitle->SetText(Tr("shangdian0001"));
    if (data->IsEmpty() || !data->First()) return;
    Ref<StaticShopVo> first = data->First();
    if (Ref<StaticEquipVo> piece = ShopGoods::EquipOf(first)) txtTitle->SetText(HeroLook::LevelText(piece->zhuangdeng));
    else txtTitle->SetText(Tr(first->itemType == ResourceType::DROP_HERO ? "shengji0002" : "shangdian0005"));
}
