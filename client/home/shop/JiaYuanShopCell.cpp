/*
 * Fills the shop's list rows, three cells to a row, and opens the purchase popup from a cell.
 * JiaYuanShopBar hands a decoration to each cell, which keeps it for later clicks; the item cell
 * adds a button that passes its decoration on as an event.
 */
#include "client/home/shop/JiaYuanShopCell.h"

#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/home/decoration/DecorationList.h"
#include "client/home/shop/JiaYuanShopBuyPanel.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/prelude.h"

void JiaYuanShopCell::OnStart() { OnClick(Bind(this, &JiaYuanShopCell::BtnClick), iconHead, btnBuy); }

void JiaYuanShopCell::BtnClick(Ref<Node> clicked) {
    if (clicked != btnBuy) return;
    if (auto popup = Panels().Open<JiaYuanShopBuyPanel>()) popup->Create(staticZhuangBanVo);
}

void JiaYuanShopCell::OnConfirm(Value count) {
    JiaYuanShopBuyPanel::Order(staticZhuangBanVo->id, count.Convert<int>(), 0, staticZhuangBanVo->price);
}

void JiaYuanShopCell::Create(Ref<StaticJiaYuanZhuangBanVo> row) {
    staticZhuangBanVo = row;
    ShowView();
}

void JiaYuanShopCell::ShowView() {
    // Set before the return, so a cell hidden earlier shows again when it is given a decoration.
    GetNode()->Active(static_cast<bool>(staticZhuangBanVo));
    if (!staticZhuangBanVo) return;
    DecorationList::ShowIcon(iconHead, staticZhuangBanVo);
    DecorationList::ShowFootprint(txtBlock, imgBlock, staticZhuangBanVo);
    txtName->SetText(staticZhuangBanVo->desc);
    txtPrice->SetText(std::to_string(staticZhuangBanVo->price));
    txtHave->SetText(std::to_string(Data().jiaYuanModel->GetJiaJusById(staticZhuangBanVo->id)->Count()));
}

void JiaYuanShopItemCell::OnStart() {
    // BtnClick is virtual, so the buttons bound by the base also reach the override below.
    JiaYuanShopCell::OnStart();
    OnClick(Bind(this, &JiaYuanShopItemCell::BtnClick), btnUse);
}

void JiaYuanShopItemCell::BtnClick(Ref<Node> clicked) {
    // The base handles btnBuy and ignores btnUse.
    JiaYuanShopCell::BtnClick(clicked);
    if (clicked == btnUse) Events().CallEvent(GameEventTypeDefine::JiaYuanZhuangBanUp, staticZhuangBanVo);
}

void JiaYuanShopBar::Create(Value data) {
    int place = 0;
    for (const Ref<JiaYuanShopCell>& cell : {cell0, cell1, cell2}) cell->Create(DecorationList::At(data, place++));
}
