#include "client/tasks/OpenTipPanel.h"

#include "client/config/StaticOpenSystemPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"

void OpenTipPanel::Create(Ref<StaticJuQingDialogVo> vo) {
    this->vo = vo;
    txtDesc->SetText(vo->panelDesc);
}

void OpenTipPanel::Remove() {
    // The manager must forget it however it ended, but not a later notice that has taken its id.
    if (UIManager::instance && Panels().GetPanelById(intPanelId) == GetNode()) Panels().Destroy(intPanelId);
    if (vo) {
        Send<OpenSystemPacket>(vo->systemId);
        Data().openSystemModel->openIds->Add(vo->systemId);
    }
    Events().CallEvent(GameEventTypeDefine::PnClose, Ref<OpenTipPanel>(this));
}
