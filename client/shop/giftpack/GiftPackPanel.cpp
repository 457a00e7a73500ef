/*
 * Gives the gift pack popups their shared steps: finding the pack, drawing it and paying for it.
 * OnStart hooks up the events and then calls the subclass's ShowView, which is expected to call
 * ShowPack before ShowBought, since the second reads the product that the first stores. Purchases
 * go through BuyBefore, which checks the window against server time.
 */
#include "client/shop/giftpack/GiftPackPanel.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"
#include "engine/figure/Figure.h"

void GiftPackPanel::OnStart() {
    OnClick(Bind(this, &GiftPackPanel::BtnClick), btnBuy);
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &GiftPackPanel::ShowView));
    listening.Add(GameEventTypeDefine::PaySuccess, Bind(this, &GiftPackPanel::OnPaySuccess));
    // This reaches the subclass's ShowView, so whatever that needs must be set before this OnStart
    // is called.
    ShowView({});
}

void GiftPackPanel::OnPaySuccess(Value) { ShowView({}); }

int64_t GiftPackPanel::WindowEnd(Ref<StaticChuFaLiBaoVo> pack, Ref<List<int>> ids, Ref<List<int64_t>> starts,
                                 int64_t otherwise) {
    const int place = pack ? ids->IndexOf(pack->id) : -1;
    // Ids and starts are matched by place, and a missing start counts as no window. Starts are in
    // milliseconds and durations in seconds: a start of 5000 and a duration of 60 end at 65000.
    return place >= 0 && place < starts->Count() ? starts->At(place) + pack->duration * 1000 : otherwise;
}

void GiftPackPanel::BuyBefore(int64_t end, Ref<StaticChongZhiVo> product, PayButton button) {
    if (end < Data().GetServerTime()) Tip(Tr("dishisipi0010"));
    else PayTool::StartPay(product, button);
}

int GiftPackPanel::FirstUnbought(Ref<List<int>> ids) {
    for (int place = 0; place < ids->Count(); ++place) {
        Ref<StaticChuFaLiBaoVo> pack = Tables().staticChuFaLiBaoPool->GetStaticDataVo(ids->At(place));
        // Ids without a row are passed over, so -1 can also mean that the list is empty or has no
        // known pack.
        if (pack && !Data().payModel->IsBought(pack->chongzhiId)) return place;
    }
    return -1;
}

void GiftPackPanel::PlayTitle(Ref<Figure> title) {
    switch (GameMain::instance->nowLanguage) {
        case LanguageDefine::SimplifiedChinese: title->Play("jianti", false); break;
        case LanguageDefine::English: title->Play("yingwen", false); break;
        case LanguageDefine::TraditionalChinese: title->Play("fanti", false); break;
    }
}

void GiftPackPanel::ShowPack(int packId) {
    staticChuFaLiBaoVo = Tables().staticChuFaLiBaoPool->GetStaticDataVo(packId);
    staticChongZhiVo = staticChuFaLiBaoVo ? Offers::Product(staticChuFaLiBaoVo->chongzhiId) : nullptr;
    Offers::ShowPrice(staticChongZhiVo, txtNowPrice, txtVipPoint);
    RewardText::Show(dropItems, staticChuFaLiBaoVo ? staticChuFaLiBaoVo->dropItems : "");
}

void GiftPackPanel::ShowBought(bool bought, Ref<Node> mark) {
    // Without a product, both the mark and the button stay hidden.
    mark->Active(staticChongZhiVo && bought);
    btnBuy->Active(staticChongZhiVo && !bought);
}

void GiftPackPanel::OpenFirstReward() {
    // No node was clicked here, hence the null; a cell without a drop is not opened.
    if (!dropItems->IsEmpty() && !dropItems->First()->drop.empty()) dropItems->First()->BtnClick(nullptr);
}
