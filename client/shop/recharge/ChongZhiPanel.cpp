/*
 * Fills the diamond shop and routes its buttons to the cards, the VIP page, the recharge rewards
 * and the community page. ShowView hands the products to the bars and refreshes the red dots, on
 * opening and after a RESPONSE_CHONGZHI message.
 */
#include "client/shop/recharge/ChongZhiPanel.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/mainhub/RedPointManager.h"
#include "client/mainhub/RedPointTool.h"
#include "client/net/MobileMessageTool.h"
#include "client/net/Opcodes.h"
#include "client/net/PlatConfig.h"
#include "client/prelude.h"
#include "client/shop/recharge/ChongZhiBar.h"
#include "client/shop/recharge/YueKaPanel.h"
#include "client/ui/PanelId.h"
#include "engine/storage/Settings.h"

namespace {
// Both ends are included, which makes six ids, as many as chongZhiBars declares.
constexpr int FirstTier = 11, LastTier = 16;

void OpenCard(int card) {
    // The panel must exist before it can be told which card to show, and nothing is done if
    // opening yields none.
    if (auto cards = Panels().Open<YueKaPanel>()) cards->Create(card);
}
}

void ChongZhiPanel::OnStart() {
    OnClick(Bind(this, &ChongZhiPanel::ClickBtn), btnVip, btnYueKa, btnLeiChong, btnQQ, btnJiKa, btnZsKa);
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &ChongZhiPanel::ShowView));
    ShowView({});
    btnQQ->Active(PlatConfig::ShowQQ());
}

void ChongZhiPanel::ShowView(Value) {
    // Counts the bars already filled. Products take them in table order, and the check against
    // Count keeps surplus products from indexing past the last bar.
    int place = 0;
    for (const Ref<StaticChongZhiVo>& product : *Tables().staticChongZhiPool->datapool)
        if (product->id >= FirstTier && product->id <= LastTier && place < chongZhiBars->Count())
            chongZhiBars->At(place++)->Create(product);

    yuekaPt->Active(YueKaPanel::CanClaim(YueKaPanel::Monthly));
    jikaPt->Active(YueKaPanel::CanClaim(YueKaPanel::Quarterly));
    zskaPt->Active(YueKaPanel::CanClaim(YueKaPanel::Lifetime));
    leichongPt->Active(RedPointTool::LeiChong());
    vipPt->Active(Dots().blVip);
}

void ChongZhiPanel::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnVip) Panels().Create(PANEL_ID::VipPanel);
    else if (clicked == btnYueKa) OpenCard(YueKaPanel::Monthly);
    else if (clicked == btnJiKa) OpenCard(YueKaPanel::Quarterly);
    else if (clicked == btnZsKa) OpenCard(YueKaPanel::Lifetime);
    else if (clicked == btnLeiChong) Panels().Create(PANEL_ID::LeiChongPanel);
    else if (clicked == btnQQ)
        MobileMessageTool::SendMessage(MobileMessageTool::Request_OpenUrl, Settings::Text("communityUrl"));
}
