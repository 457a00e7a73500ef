#include "client/tasks/OpenTipPanel.h"

#include "client/config/StaticOpenSystemPool.h"
#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/GameMain.h"
#include "client/model/DataPool.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/RolePackets.h"
#include "client/ui/UIManager.h"

void OpenTipPanel::Create(Ref<StaticJuQingDialogVo> vo) {
    this->vo = vo;
    txtDesc->SetText(vo->panelDesc);
}

void OpenTipPanel::Remove() {
    if (vo) {
        Ref<OpenSystemPacket> pkt = New<OpenSystemPacket>();
        pkt->id = vo->systemId;
        GameMain::Send(pkt);
        DataPool::instance->openSystemModel->openIds->Add(vo->systemId);
    }
    EventCenter::instance->CallEvent(GameEventTypeDefine::PnClose, Ref<OpenTipPanel>(this));
}
