/*
 * Keeps the tip row and passes its flight fields to ShowView.
 */
#include "client/tasks/GuideIconFlyPanel.h"

#include "client/config/StaticGuideTipPool.h"

void GuideIconFlyPanel::Create(Ref<StaticGuideTipVo> vo) {
    this->vo = vo;
    ShowView(vo->flyId, vo->flyIcon, vo->flyDesc);
}
