/*
 * Fills in when the running event starts and ends, and swaps itself for the recruiting panel when
 * its button is touched.
 */
#include "client/events/bonus/XueJingUpPanel.h"

#include "client/core/forms/TimeText.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void XueJingUpPanel::SuperAwake() { OnClick(Bind(this, &XueJingUpPanel::BtnClick), btnZhaoMu); }

void XueJingUpPanel::Show() {
    // The minutes are fixed at 00, so both times show whole hours only.
    constexpr const char* ToTheHour = "M/D/YYYY/hh:00";
    BasePanel::Show();
    txtStartTime->SetText(TimeText::Date(Data().activeXueJingModel->startTime, ToTheHour));
    txtEndTime->SetText(TimeText::Date(Data().activeXueJingModel->endTime, ToTheHour));
}

void XueJingUpPanel::BtnClick(Ref<Node>) {
    // Nothing after this call uses a member of the panel.
    Panels().Destroy(PANEL_ID::XueJingUpPanel);
    Panels().Create(PANEL_ID::ZhaoMuPanel);
}
