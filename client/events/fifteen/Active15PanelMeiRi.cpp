/*
 * Sells three daily packs whose widgets are fixed on the page instead of in a list. One table ties
 * each pack's id to the members that belong to it, and the loops over it replace code for each
 * pack. OnStart wires the buttons and loads the reward rows, then ShowView fills in prices,
 * rewards and bought marks, again on each payment message. BtnClick depends on the products that
 * ShowView has stored.
 */
#include "client/events/fifteen/Active15PanelMeiRi.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticMengXinRewardPool.h"
#include "client/events/fifteen/FifteenDays.h"
#include "client/model/Active15Model.h"
#include "client/model/DataPool.h"
#include "client/model/MengXinModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/PayTool.h"
#include "client/ui/rewards/RewardText.h"

namespace {
using Page = Active15PanelMeiRi;

// The fields are pointers to members, not to widgets, so the table can be a constant shared by all
// instances; `this->*` applies them to one page.
struct Tier {
    // One id serves the reward table, the product table and the list of today's purchases.
    int id;
    // Put into the caption as it stands, including the space at its end.
    const char* vipPoints;
    Ref<Node> Page::*button;
    Ref<Node> Page::*boughtMark;
    Ref<Label> Page::*price;
    Ref<Label> Page::*feature;
    RefList<DropItem> Page::*items;
    Ref<StaticMengXinRewardVo> Page::*pack;
    Ref<StaticChongZhiVo> Page::*product;
};

// Each row must name members of the same number throughout; a mix would compile, since the types
// agree, and show one pack's data on another.
constexpr Tier tiers[] = {{32, "6 ", &Page::btnLiBao1, &Page::objYiGouMai1, &Page::txtPrice1, &Page::txtFeat1,
                           &Page::items1, &Page::staticMengXinRewardVo1, &Page::staticChongChiVo1},
                          {33, "30 ", &Page::btnLiBao2, &Page::objYiGouMai2, &Page::txtPrice2, &Page::txtFeat2,
                           &Page::items2, &Page::staticMengXinRewardVo2, &Page::staticChongChiVo2},
                          {34, "68 ", &Page::btnLiBao3, &Page::objYiGouMai3, &Page::txtPrice3, &Page::txtFeat3,
                           &Page::items3, &Page::staticMengXinRewardVo3, &Page::staticChongChiVo3}};
}

void Active15PanelMeiRi::OnStart() {
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &Active15PanelMeiRi::ShowView));
    for (const Tier& tier : tiers) {
        OnClick(Bind(this, &Active15PanelMeiRi::BtnClick), this->*tier.button);
        // Reward rows are fetched once here, while the products are fetched again in every
        // ShowView.
        this->*tier.pack = Tables().staticMengXinRewardMeiRiPool->GetStaticDataVo(tier.id);
        (this->*tier.feature)->SetText(Tr("dijiupi0020", std::string(tier.vipPoints)));
    }
    // Comes after the loop because it reads the packs stored there.
    ShowView({});
}

void Active15PanelMeiRi::ShowView(Value) {
    txtTime->SetText(FifteenDays::TimeText(Data().active15Model->EndTime()));
    for (const Tier& tier : tiers) {
        const auto pack = this->*tier.pack;
        // The product goes into the page's member as well as the local name, because BtnClick
        // needs it later.
        const auto product = this->*tier.product = Tables().staticChongZhiPool->GetStaticDataVo(tier.id);
        // Unlike the opening packs, these count as bought only while today's list has them, so the
        // button returns once the id is gone from it.
        const bool bought = Data().mengXinModel->todayCzs->Contains(tier.id);
        // A missing table row gives an empty reward, and below an empty price, instead of a null
        // access.
        RewardText::Show(this->*tier.items, pack ? pack->reward : "");
        (this->*tier.button)->Active(!bought);
        (this->*tier.boughtMark)->Active(bought);
        (this->*tier.price)->SetText(product ? product->showPriceStr : "");
    }
}

void Active15PanelMeiRi::BtnClick(Ref<Node> clicked) {
    // Each pack has its own button, so at most one payment starts for a touch.
    for (const Tier& tier : tiers)
        if (clicked == this->*tier.button) PayTool::StartPay(this->*tier.product, PayButton::Active15PanelMeiRi);
}
