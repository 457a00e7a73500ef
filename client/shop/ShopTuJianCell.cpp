#include "client/shop/ShopTuJianCell.h"

#include "client/core/TimeLine.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/rewards/DropItem.h"

namespace {
constexpr float LongPress = 0.3f;
constexpr int DragDistance = 5;
}

void ShopTuJianCell::Create(std::string str, CallBackFunctionWithObject func, Value param,
                            Ref<EndlessScrollView> scroller) {
    this->str = str;
    this->func = func;
    this->param = param;
    this->scroller = scroller;
    Show();
    if (func) Listener::Of(dropItem->GetNode())->onPress = Bind(this, &ShopTuJianCell::Pressed);
    else OnClick(Bind(this, &ShopTuJianCell::BtnClick), dropItem);
}

void ShopTuJianCell::Show() {
    if (func) Listener::Of(dropItem->GetNode())->onClick = nullptr;
    dropItem->Create(str);
}

void ShopTuJianCell::OnDestroy() { TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &ShopTuJianCell::OnPressed)); }

int ShopTuJianCell::ListOffset() { return scroller ? static_cast<int>(scroller->panel->ClipOffset().y) : 0; }

void ShopTuJianCell::Pressed(Ref<Node>, bool down) {
    pressing = down;
    if (!down) return;
    lastY = ListOffset();
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &ShopTuJianCell::OnPressed), LongPress, {}, GetNode());
}

void ShopTuJianCell::OnPressed(Value) {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &ShopTuJianCell::OnPressed));
    if (std::abs(ListOffset() - lastY) > DragDistance) return;
    if (pressing) return Shortcuts::OpenEquip(dropItem->itemId);
    if (!Panels().GetPanelById(PANEL_ID::ShopTuJianPanel)) return;  // another tap has chosen already
    func(dropItem->itemId);
    Panels().Destroy(PANEL_ID::ShopTuJianPanel);
}

void ShopTuJianCell::BtnClick(Ref<Node>) { Shortcuts::OpenEquip(dropItem->itemId); }
