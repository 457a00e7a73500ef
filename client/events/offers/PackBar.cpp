/*
 * Fills the parts of a pack row that look the same in its derived rows.
 */
#include "client/events/offers/PackBar.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticMengXinRewardPool.h"
#include "client/events/EventTool.h"
#include "client/prelude.h"

void PackBar::ShowPictures(Ref<StaticMengXinRewardVo> pack) {
    // The title picture differs by language, the background does not. The sprite is set first
    // because its resizing depends on it.
    imgTitle->SpriteName(pack->icon1 + EventTool::LanguageSuffix());
    imgTitle->MakePixelPerfect();
    imgDi->SpriteName(pack->icon2);
}

void PackBar::ShowPrice(Ref<StaticChongZhiVo> product, Ref<Label> price, Ref<Label> vipPoints) {
    price->SetText(product ? product->showPriceStr : "");
    vipPoints->SetText(product ? "+" + Tr("dijiupi0020", product->rmb) : "");
}
