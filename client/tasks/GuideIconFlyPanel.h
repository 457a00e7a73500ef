#pragma once

#include "client/tasks/GuideFlyNotice.h"

class StaticGuideTipVo;

/// The icon's flight that comes with a tip bubble.
class PANEL(GuideIconFlyPanel, "UI/GuidePanel/GuideIconFlyPanel") GuideIconFlyPanel : public GuideFlyNotice {
public:
    Ref<StaticGuideTipVo> vo;

    void Create(Ref<StaticGuideTipVo> vo);
};
