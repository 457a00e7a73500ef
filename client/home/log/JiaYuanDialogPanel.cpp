#include "client/home/log/JiaYuanDialogPanel.h"

#include "client/core/forms/AITool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/home/log/HomeLog.h"
#include "client/model/JiaYuanModel.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"

void JiaYuanDialogBar::Create(Value data) {
    logVo = data.As<LogVo>();
    Ref<MyDateTime> date = New<MyDateTime>(logVo->time / 1000, 1);
    txtTime->SetText(std::to_string(date->Year()) + "/" + std::to_string(date->Month()) + "/" +
                     std::to_string(date->Day()) + "  " + AITool::SetNumTo2Lenth(date->Hour()) + ":" +
                     AITool::SetNumTo2Lenth(date->_minute));
    txtDesc->SetText(HomeLog::Sentence(logVo));
}

void JiaYuanDialogPanel::OnStart() { ShowView(); }

void JiaYuanDialogPanel::ShowView() {
    RefList<LogVo> entries = Data().jiaYuanModel->logList;
    scroller->Remove();
    for (int i = entries->Count() - 1; i >= 0; --i)
        scroller->AddChild("UI/JiaYuanPanel/JiaYuanDialogPanel/JiaYuanDialogBar", entries->At(i));
    scroller->Init();
    objEmpty->Active(entries->IsEmpty());
}
