/*
 * Copies the home's log from the shared model into scrolling rows when the panel starts; a row
 * formats its entry's time and asks HomeLog for the sentence.
 */
#include "client/home/log/JiaYuanDialogPanel.h"

#include "client/core/forms/TimeText.h"
#include "client/home/log/HomeLog.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"

void JiaYuanDialogBar::Create(Value data) {
    logVo = data.As<LogVo>();
    txtTime->SetText(TimeText::Date(logVo->time, "YYYY/M/D  hh:mm"));
    txtDesc->SetText(HomeLog::Sentence(logVo));
}

void JiaYuanDialogPanel::OnStart() { ShowView(); }

void JiaYuanDialogPanel::ShowView() {
    RefList<LogVo> entries = Data().jiaYuanModel->logList;
    scroller->Remove();
    // Walks from the back, since the model keeps the latest entry last: with 3 entries the order
    // is 2, 1, 0.
    for (int i = entries->Count() - 1; i >= 0; --i)
        scroller->AddChild("UI/JiaYuanPanel/JiaYuanDialogPanel/JiaYuanDialogBar", entries->At(i));
    scroller->Init();
    objEmpty->Active(entries->IsEmpty());
}
