/*
 * Shows a chest's state and reward, and decides what a touch does: claim, preview or nothing.
 * ShowState sets `task`, which ClickBtn reads later, and closes the pending claim so that the
 * redrawn chest can be claimed again. Subclasses change the preview through Preview and
 * TrimItemPopup.
 */
#include "client/events/days/DayTaskBox.h"

#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"
#include "client/ui/popups/BuyPanel.h"
#include "client/ui/rewards/RewardText.h"

void DayTaskBox::OnStart() {
    OnClick(Bind(this, &DayTaskBox::ClickBtn), GetNode());
    // The icons lie inside the box, whose own node takes the touch.
    for (const Ref<DropItem>& icon : *GetNode()->GetBelow<DropItem>()) icon->IgnoreTouches();
}

void DayTaskBox::ShowState(Ref<DayTask> chest) {
    task = chest;
    claiming.Close();
    kelingqu->Active(task->Reached() && !task->claimed);
    if (yilingqu) yilingqu->Active(task->claimed);
    if (txtTarget) txtTarget->SetText(Number::ToText(task->target));
}

// Needs `dropItem`, which a box may lack; such a box can use ShowState alone.
void DayTaskBox::ShowChest(Ref<DayTask> chest) {
    ShowState(chest);
    dropItem->Create(task->known ? RewardText::First(task->reward) : "");
    if (!task->known) return;
    dropItem->txtName->TextColor(Color::White());  // the rarities' colours are lost on the wood
    // An amount of 50 turns the name "Wood" into "Wood x50"; a hero keeps the bare name.
    if (dropItem->itemType != ResourceType::DROP_HERO)
        dropItem->txtName->SetText(dropItem->txtName->GetText() + " x" + dropItem->txtNum->GetText());
    AITool::SetImgGrey(dropItem->GetNode(), task->claimed);
}

void DayTaskBox::ClickBtn(Ref<Node>) {
    if (!task || !task->known) return;
    // A claimed chest gives the tip and then still opens its preview below.
    if (task->claimed) Tip(Tr("diqipi0085"));
    if (task->claimed || !task->Reached()) Preview();
    else if (claiming.TryOpen()) task->Claim();
}

void DayTaskBox::Preview() {
    if (dropItem->itemType != ResourceType::DROP_COMMONITEM) return dropItem->BtnClick(nullptr);
    // Also an item that holds others is shown as itself.
    Ref<PackageVo> item = New<PackageVo>();
    item->recordId = dropItem->itemId;
    if (Ref<BuyPanel> popup = BuyPanel::About(item)) TrimItemPopup(popup);
}

void DayTaskBox::TrimItemPopup(Ref<BuyPanel> popup) { popup->HideUse(); }
