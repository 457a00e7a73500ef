#include "client/shop/Offers.h"

#include "client/collection/HeroJuQingPanel.h"
#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/hero/info/HeroInfoPanel.h"
#include "client/model/EquipVo.h"
#include "client/model/PayModel.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/popups/EquipInfoPanel.h"
#include "client/ui/rewards/DropItem.h"

Ref<StaticChongZhiVo> Offers::Product(int id) { return Tables().staticChongZhiPool->GetStaticDataVo(id); }

bool Offers::IsBought(int productId) { return Data().payModel->allPays->Contains(productId); }

int Offers::TimesIn(Ref<List<int>> purchases, int productId) {
    int times = 0;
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

std::string Offers::CountAgainst(int owned, int needed) {
    return FillMarks(owned >= needed ? "[2DFF90]^1/^2[-]" : "[FF4247]^1/^2[-]", {owned, needed});
}

void Offers::OpenHero(int templateId) {
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(templateId);
    if (!hero) return;
    if (auto card = Panels().Open<HeroInfoPanel>(PANEL_ID::HeroInfoPanel)) card->Create(hero);
}

void Offers::OpenEquip(int templateId) {
    Ref<StaticEquipVo> row = Tables().staticEquipPool->GetStaticDataVo(templateId);
    if (!row) return;
    Ref<EquipVo> piece = New<EquipVo>();
    piece->attributes = row->atts;
    piece->equipTemlateId = row->id;
    piece->strengLevel = 0;
    if (auto card = Panels().Open<EquipInfoPanel>(PANEL_ID::EquipInfoPanel)) card->Create(piece, true);
}

void Offers::OpenStory(Ref<StaticHeroVo> hero) {
    if (!hero) return;
    if (auto story = Panels().Open<HeroJuQingPanel>(PANEL_ID::HERO_JUQING_PANEL)) story->Create(hero);
}
