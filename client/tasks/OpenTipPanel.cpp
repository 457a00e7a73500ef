#include "client/tasks/OpenTipPanel.h"

#include "client/config/StaticOpenSystemPool.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"

void OpenTipPanel::Create(Ref<StaticJuQingDialogVo> vo) {
    this->vo = vo;
    txtDesc->SetText(vo->panelDesc);
}

void OpenTipPanel::Remove() {
    if (vo) {
        Send<OpenSystemPacket>(vo->systemId);
        Data().openSystemModel->openIds->Add(vo->systemId);
    }
    Events().CallEvent(GameEventTypeDefine::PnClose, Ref<OpenTipPanel>(this));
}
