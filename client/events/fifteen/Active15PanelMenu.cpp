/*
 * Opens the pages of the event and shows a dot on each entrance that has something waiting.
 * OnStart draws the four dots from the models and then listens, so the rebate and task dots follow
 * their server responses. The two pack dots are worked out at the start and put out by a click on
 * their button.
 */
#include "client/events/fifteen/Active15PanelMenu.h"

#include "client/core/Any.h"
#include "client/events/fifteen/FifteenDays.h"
#include "client/events/offers/XiaoFeiFanLiPanel.h"
#include "client/model/Active15Model.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void Active15PanelMenu::OnStart() {
    OnClick(Bind(this, &Active15PanelMenu::BtnClick), btnRenWu, btnMeiRi, btnKaiFu, btnFanLi);
    UpdateFanLi({});
    UpdateBoxPt();
    UpdateActive15({});
    listening.Add(Opcodes::RESPONSE_MXFL, Bind(this, &Active15PanelMenu::UpdateFanLi));
    listening.Add(Opcodes::RESPONSE_ACTIVE15, Bind(this, &Active15PanelMenu::UpdateActive15));
    const std::string dates = FifteenDays::TimeText(Data().active15Model->startTime) + " - " +
                              FifteenDays::TimeText(Data().active15Model->EndTime());
    for (const Ref<Label>& label : {txtTime0, txtTime1, txtTime2, txtTime3}) label->SetText(dates);
}

void Active15PanelMenu::UpdateFanLi(Value) { ptFanLi->Active(FifteenDays::HasRebate()); }

void Active15PanelMenu::UpdateBoxPt() { FifteenDays::ShowPackDots(ptMeiRi, ptKaiFu); }

void Active15PanelMenu::UpdateActive15(Value) {
    // Both conditions must hold: once the end time is reached, a task whose tip is still set
    // lights nothing.
    ptRenWu->Active(Data().GetServerTime() < Data().active15Model->EndTime() &&
                    Any(Data().active15Model->cells, [](const Ref<Active15Vo>& task) { return task->tip; }));
}

void Active15PanelMenu::BtnClick(Ref<Node> clicked) {
    if (clicked == btnRenWu) {
        Panels().Create(PANEL_ID::Active15Panel);
    } else if (clicked == btnMeiRi) {
        Panels().Create(PANEL_ID::Active15PanelMeiRi);
        ptMeiRi->Active(false);
    } else if (clicked == btnKaiFu) {
        Panels().Create(PANEL_ID::Active15PanelKaiFu);
        ptKaiFu->Active(false);
    } else if (auto rebate = Panels().Open<XiaoFeiFanLiPanel>()) {
        // The panel's type defaults to Accumulated, so without this call the other rebate would be
        // shown.
        rebate->Create(XiaoFeiFanLiPanel::Newcomer);
    }
}
