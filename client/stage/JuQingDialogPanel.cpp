#include "client/stage/JuQingDialogPanel.h"

#include "client/config/StaticOpenSystemPool.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"

void JuQingDialogPanel::OnStart() { OnClick(Bind(this, &JuQingDialogPanel::BtnClick), btnNext); }

void JuQingDialogPanel::Create(Ref<StaticJuQingDialogVo> story) {
    if (staticVo) return;
    staticVo = story;
    Send<OpenSystemPacket>(story->systemId);
    Data().openSystemModel->openIds->Add(story->systemId);
    ShowLine();
}

/// A line is the speaker's hero, "|" and the words.
void JuQingDialogPanel::ShowLine() {
    const std::string& line = staticVo->dialog->At(ind);
    size_t mark = line.find('|');
    txtDesc->SetText(mark == std::string::npos ? line : line.substr(mark + 1));
}

void JuQingDialogPanel::BtnClick(Ref<Node>) {
    if (!staticVo || ++ind >= staticVo->dialog->Count()) Panels().Destroy(intPanelId);
    else ShowLine();
}
