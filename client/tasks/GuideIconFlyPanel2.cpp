/*
 * Plays a guide row's flight and runs a callback when the notice closes.
 */
#include "client/tasks/GuideIconFlyPanel2.h"

#include "client/config/StaticGuidePool.h"

void GuideIconFlyPanel2::Create(Ref<StaticGuideVo> vo, Callback<void()> callback) {
    this->vo = vo;
    // Stored before ShowView, which may close the notice straight away.
    this->callback = callback;
    ShowView(vo->flyId, vo->flyIcon, vo->flyDesc);
}

void GuideIconFlyPanel2::RemovePanel() {
    // Emptied before the call, so the second closing hook finds nothing to run.
    if (Callback<void()> pending = std::exchange(callback, {})) pending();
}

void GuideIconFlyPanel2::Remove() {
    GuideFlyNotice::Remove();
    RemovePanel();
}
