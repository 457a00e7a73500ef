/*
 * Shows the bag under three tabs. Items and home things share itemScroller, while equipment has
 * myScroller and a slot filter. The two radio handlers and UpdatePackage note the choice and
 * whether to scroll to the top, then call ShowItem or ShowView, which return at once when their
 * group is hidden. Both refill their list through Rebuild.
 */
#include "client/bag/package/PackagePanel.h"

#include "client/core/forms/AITool.h"
#include "client/equip/EquipRules.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/PackageModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int EquipmentTab = 12, HomeTab = 13;
constexpr int FirstHomeItem = 4200001, LastHomeItem = 4200009;
constexpr int Columns = 6, MinRows = 8;
}

void PackagePanel::SuperAwake() {
    radioGroup0->callBack = Bind(this, &PackagePanel::radioChangeHandler0);
    radioGroup0->SetIndex(P_ITEM);
    radioGroup->callBack = Bind(this, &PackagePanel::radioChangeHandler1);
    radioGroup->SetIndex(P_ALL);
    // Sets the groups and draws the first tab, whether or not SetIndex has called back.
    radioChangeHandler0(P_ITEM);
    for (int message : {Opcodes::RESPONSE_PACKAGE, Opcodes::RESPONSE_EQUIP, Opcodes::RESPONSE_BINGFA_INFO,
                        Opcodes::RESPONSE_BINGFA_DELETE})
        listening.Add(message, Bind(this, &PackagePanel::UpdatePackage));
}

void PackagePanel::radioChangeHandler0(int tab) {
    nowTypeTop = tab;
    ifScroll = true;
    // Another index is stored in nowTypeTop but leaves the groups and lists as they are.
    if (tab != P_ITEM && tab != EquipmentTab && tab != HomeTab) return;
    // The groups are switched first, because ShowItem and ShowView decide by their state whether
    // to draw.
    groupEquip->Active(tab == EquipmentTab);
    groupItem->Active(tab != EquipmentTab);
    ShowItem(tab);
    ShowView();
}

void PackagePanel::radioChangeHandler1(int filter) {
    ifScroll = true;
    nowType = filter;
    ShowView();
}

void PackagePanel::UpdatePackage(Value) {
    // The player did not ask for another list here, so the current one keeps its place.
    ifScroll = false;
    ShowItem(nowTypeTop);
    ShowView();
}

void PackagePanel::ShowItem(int tab) {
    if (!groupItem->Active()) return;
    RefList<PackageVo> stacks = NewList();
    for (const Ref<PackageVo>& stack : *Data().packageModel->items) {
        // Both ends are inside the range: 4200009 goes to the home tab, 4200010 is an ordinary
        // item.
        bool forHome = stack->recordId >= FirstHomeItem && stack->recordId <= LastHomeItem;
        if (tab == (forHome ? HomeTab : P_ITEM)) stacks->Add(stack);
    }
    Rebuild(itemScroller, stacks);
}

/// The model's own list is sorted, so the slot filters keep that order.
void PackagePanel::ShowView() {
    if (!groupEquip->Active()) return;
    // The filters 1 to 8 are handed on as the slot itself.
    if (nowType != P_ALL) return Rebuild(myScroller, Data().equipModel->GetEquipByPos(nowType));
    Data().equipModel->items->Sort(AITool::SortEquip);
    Rebuild(myScroller, EquipRules::Known(Data().equipModel->items));
}

void PackagePanel::Rebuild(Ref<EndlessScrollView> list, Ref<ListBase> things) {
    ListTool::Refill(list, ifScroll ? Scroll::ToStart : Scroll::KeepPosition,
                     [&] { GridRows::Add(list, "UI/PackagePanel/PackageBar", things, Columns, MinRows); });
}
