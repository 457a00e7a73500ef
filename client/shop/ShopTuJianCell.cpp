/*
 * Shows one piece and routes touches on it in one of two ways, chosen by whether `func` is set.
 * With it, presses go through Follow to OnPressed, which tells tap, hold and drag apart; without
 * it, a plain click opens the piece's details.
 */
#include "client/shop/ShopTuJianCell.h"

#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/rewards/DropItem.h"

namespace {
constexpr float LongPress = 0.3f;
}

void ShopTuJianCell::Create(std::string str, CallBackFunctionWithObject func, Value param,
                            Ref<EndlessScrollView> scroller) {
    this->str = str;
    this->func = func;
    this->param = param;
    this->scroller = scroller;
    // Show reads `str` and `func`, so both must be set by now.
    Show();
    if (func) Listener::Of(dropItem->GetNode())->onPress = Bind(this, &ShopTuJianCell::Pressed);
    else OnClick(Bind(this, &ShopTuJianCell::BtnClick), dropItem);
}

void ShopTuJianCell::Show() {
    // The press handler deals with taps here; a click handler left on the item would act on the
    // same tap.
    if (func) Listener::Of(dropItem->GetNode())->onClick = nullptr;
    dropItem->Create(str);
}

void ShopTuJianCell::Pressed(Ref<Node>, bool down) {
    Follow(down, {}, Bind(this, &ShopTuJianCell::OnPressed), LongPress);
}

void ShopTuJianCell::OnPressed(Value) {
    const Touch touch = Touched();
    if (touch == Touch::Drag) return;
    if (touch == Touch::Hold) return Shortcuts::OpenEquip(dropItem->itemId);
    if (!Panels().GetPanelById(PANEL_ID::ShopTuJianPanel)) return;  // another tap has chosen already
    // The choice is handed over while the panel still exists. Destroying it afterwards is what
    // makes the check above turn down a second tap.
    func(dropItem->itemId);
    Panels().Destroy(PANEL_ID::ShopTuJianPanel);
}

void ShopTuJianCell::BtnClick(Ref<Node>) { Shortcuts::OpenEquip(dropItem->itemId); }
