/*
 * Stateless helpers that turn table rows and counts into what the selling screens show. PriceOf
 * and ShowPrice accept an empty product, so the result of Product can be passed on unchecked.
 */
#include "client/shop/Offers.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/prelude.h"

Ref<StaticChongZhiVo> Offers::Product(int id) { return Tables().staticChongZhiPool->GetStaticDataVo(id); }

int Offers::TimesIn(Ref<List<int>> purchases, int productId) {
    int times = 0;
    // The comparison adds 1 or 0: in 7, 9, 7 product 7 counts twice.
    for (int id : *purchases) times += id == productId;
    return times;
}

std::string Offers::PriceOf(Ref<StaticChongZhiVo> product) { return product ? product->showPriceStr : ""; }

void Offers::ShowPrice(Ref<StaticChongZhiVo> product, Ref<Label> price, Ref<Label> vipPoints) {
    price->SetText(PriceOf(product));
    vipPoints->SetText(product ? "+" + Tr("dijiupi0020", product->rmb) : "");
}

void Offers::ShowEither(bool first, Ref<Node> ifSo, Ref<Node> otherwise) {
    ifSo->Active(first);
    otherwise->Active(!first);
}

// Equal counts are enough: 10/10 is green, 9/10 red.
std::string Offers::CountAgainst(int owned, int needed) {
    return FillMarks(owned >= needed ? "[2DFF90]^1/^2[-]" : "[FF4247]^1/^2[-]", {owned, needed});
}
