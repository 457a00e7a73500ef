#pragma once

#include "client/tasks/GuideFlyNotice.h"

class StaticGuideVo;

/// The icon's flight before a tutorial step lifts its button.
class PANEL(GuideIconFlyPanel2, "UI/GuidePanel/GuideIconFlyPanel2") GuideIconFlyPanel2 : public GuideFlyNotice {
public:
    Ref<StaticGuideVo> vo;
    Callback<void()> callback;

    /// The callback runs once, however the notice closes: the screen is blocked until then.
    void Create(Ref<StaticGuideVo> vo, Callback<void()> callback);

    void RemovePanel() override;
    void Remove() override;
};
