/*
 * Keeps the given dialog row and shows its panelDesc as text.
 */
#include "client/tasks/BuZhenTipPanel.h"

#include "client/config/StaticOpenSystemPool.h"

void BuZhenTipPanel::Create(Ref<StaticJuQingDialogVo> vo) {
    this->vo = vo;
    txtDesc->SetText(vo->panelDesc);
}
