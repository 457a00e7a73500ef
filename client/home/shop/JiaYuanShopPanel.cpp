/*
 * Lists the shop's goods by tab for two panels that share this code: panelId picks the first tab,
 * and the tab's index picks both the goods and the row template. Switching tabs refills the list
 * from its top, while a home answer refills it without that, to bring the counts owned up to date.
 */
#include "client/home/shop/JiaYuanShopPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/home/decoration/DecorationList.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"

void JiaYuanShopPanel::OnStart() {
    selectGroup->callBack = Bind(this, &JiaYuanShopPanel::ChangeSelect);
    selectGroup->SetIndex(panelId == PANEL_ID::JiaYuanShopPanel ? FIRST_THEME : ITEM_THEME);
    OnClick(Bind(this, &JiaYuanShopPanel::BtnClick), btnShow, btnHide);
    Unfold(true);
    listening.Add(GameEventTypeDefine::JiaYuanPreview, Bind(this, &JiaYuanShopPanel::Preview));
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanShopPanel::ShowView));
    listening.Add(GameEventTypeDefine::DragDrop, Bind(this, &JiaYuanShopPanel::OnDragDrop));
    ChangeSelect(selectGroup->nowSelect);
}

void JiaYuanShopPanel::Remove() {
    listening.RemoveAll();
    // Set only if InitCb was called.
    if (cb) cb();
}

void JiaYuanShopPanel::InitCb(Callback<void()> cb) { this->cb = cb; }

void JiaYuanShopPanel::ShowView(Value) {
    int theme = selectGroup->nowSelect;
    DecorationList::Fill(scroller,
                         theme < FIRST_THEME ? "UI/JiaYuanPanel/JiaYuanShopPanel/JiaYuanShopItemBar"
                                             : "UI/JiaYuanPanel/JiaYuanShopPanel/JiaYuanShopBar",
                         Tables().staticJiaYuanZhuangBanPool->GetStaticDataVoByTheme(theme), ifScroll);
}

void JiaYuanShopPanel::ChangeSelect(int) {
    // Raised just for this call, so that a refill after a home answer does not jump to the top.
    ifScroll = true;
    ShowView({});
    ifScroll = false;
}

void JiaYuanShopPanel::BtnClick(Ref<Node> clicked) { Unfold(clicked == btnShow); }

void JiaYuanShopPanel::Unfold(bool open) {
    // These three are optional in the layout, hence the checks.
    if (btnShow) btnShow->Active(!open);
    if (btnHide) btnHide->Active(open);
    if (tp) tp->Play(open);
}

void JiaYuanShopPanel::Preview(Value row) {
    // An event without a decoration leaves the panel as it is, folded or not.
    if (row.As<StaticJiaYuanZhuangBanVo>()) Unfold(true);
}

void JiaYuanShopPanel::OnDragDrop(Value dragging) { DecorationList::Hold(scroller, dragging); }
