#include "client/stage/JuQingDialogPanel.h"

#include "client/config/StaticOpenSystemPool.h"
#include "client/core/GameMain.h"
#include "client/model/DataPool.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/RolePackets.h"
#include "client/ui/UIManager.h"

void JuQingDialogPanel::OnStart() { Listener::Of(btnNext)->onClick = Bind(this, &JuQingDialogPanel::BtnClick); }

void JuQingDialogPanel::Create(Ref<StaticJuQingDialogVo> story) {
    if (staticVo) return;
    staticVo = story;
    Ref<OpenSystemPacket> pkt = New<OpenSystemPacket>();
    pkt->id = story->systemId;
    GameMain::Send(pkt);
    DataPool::instance->openSystemModel->openIds->Add(story->systemId);
    ShowLine();
}

/// A line is the speaker's hero, "|" and the words.
void JuQingDialogPanel::ShowLine() {
    const std::string& line = staticVo->dialog->At(ind);
    size_t mark = line.find('|');
    txtDesc->SetText(mark == std::string::npos ? line : line.substr(mark + 1));
}

void JuQingDialogPanel::BtnClick(Ref<Node>) {
    if (!staticVo || ++ind >= staticVo->dialog->Count()) UIManager::instance->Destroy(intPanelId);
    else ShowLine();
}
