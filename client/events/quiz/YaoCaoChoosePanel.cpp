/*
 * Offers five fixed herbs with the amount held of each, stores the picked one in the shared UI
 * data and then runs the caller's callback.
 */
#include "client/events/quiz/YaoCaoChoosePanel.h"

#include "client/events/EventTool.h"
#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/DropItem.h"

void YaoCaoChoosePanel::Create(Callback<void(Value)> chosen, Value argument) {
    func = chosen;
    param = argument;
}

void YaoCaoChoosePanel::OnStart() {
    int place = 0;
    // The order here is the order of the slots, and `items` has five of them.
    for (int herb : {4000001, 4000002, 4000003, 4000004, 4000019}) {
        Ref<DropItem> icon = items->At(place++);
        icon->Create(EventTool::ItemEntry(herb, EventTool::Held(herb)));
        OnClick(Bind(this, &YaoCaoChoosePanel::BtnClick), icon);
    }
}

void YaoCaoChoosePanel::BtnClick(Ref<Node> clicked) {
    // Stored before the callback runs, so that it can read the choice.
    Data().uiData->datiSelectYaoCao = clicked->Get<DropItem>()->itemId;
    Panels().Destroy(PANEL_ID::YaoCaoChoosePanel);
    if (func) func(param);
}
