/*
 * Shows package stacks in rows of five and hands the tapped one to the rest of the client. The
 * panel turns its candidates into scroller rows. Each bar keeps packageVos in step with its items,
 * so the index of a tapped item finds its stack, and a valid choice closes the panel.
 */
#include "client/expedition/figures/NormalSelectItemPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/constants/ResourceType.h"
#include "client/expedition/figures/LaXiangExchangePanel.h"
#include "client/model/DataPool.h"
#include "client/model/PackageModel.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

namespace {
constexpr int Columns = 5, LeastRows = 8;
}

void NormalSelectItemBar::OnStart() {
    EndlessScrollerBar::OnStart();
    for (const Ref<DropItem>& item : *items) OnClick(Bind(this, &NormalSelectItemBar::BtnClick), item);
}

void NormalSelectItemBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    packageVos->Clear();
    for (const Ref<DropItem>& item : *items) {
        // An empty place is added too: packageVos needs one entry per item, or BtnClick would pick
        // a wrong stack. The count before Add is also the item's index in the row.
        Ref<PackageVo> stack = GridRows::At(row, packageVos->Count()).As<PackageVo>();
        packageVos->Add(stack);
        item->Create(stack ? Reward{ResourceType::DROP_COMMONITEM, stack->recordId, stack->num}.ToText() : "");
        item->txtNum->GetNode()->Active(LaXiangExchangePanel::nowSelectType != LaXiangExchangePanel::Target);
    }
}

void NormalSelectItemBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    int place = items->IndexOf(clicked->Get<DropItem>());
    if (place < 0 || !packageVos->At(place)) return;
    // Stored before the event goes out, so that a listener already finds the choice in uiData.
    Data().uiData->nowSelectItemVo = packageVos->At(place);
    Events().CallEvent(GameEventTypeDefine::NormalSelectItem, this);
    Panels().Destroy(PANEL_ID::NormalSelectItemPanel);
}

void NormalSelectItemPanel::Create(RefList<PackageVo> candidates) {
    cells = candidates;
    ShowView();
}

void NormalSelectItemPanel::ShowView() {
    scroller->Remove();
    GridRows::Add(scroller, "UI/LaXiangGuanPanel/LaXiangExchangePanel/NormalSelectItemBar", cells, Columns, LeastRows);
    scroller->Init();
}
