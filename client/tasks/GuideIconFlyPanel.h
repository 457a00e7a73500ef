#pragma once

#include "client/tasks/GuideFlyNotice.h"

class StaticGuideTipVo;

/// The icon's flight that comes with a tip bubble.
class TEMPLATE("UI/GuidePanel/GuideIconFlyPanel") GuideIconFlyPanel : public GuideFlyNotice {
public:
    Ref<StaticGuideTipVo> vo;

    void Create(Ref<StaticGuideTipVo> vo);
};
