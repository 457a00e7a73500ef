#pragma once

#include "engine/prelude.h"

class HeroIcon;
class StaticBoxShowVo;

/// A hero and the chance to draw it.
class TEMPLATE("UI/ZhaoMuPanel/BoxShowCell") BoxShowCell : public Component {
public:
    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Label> imgName;
    CHILD Ref<Label> txtRate;
    Ref<StaticBoxShowVo> staticBoxShowVo;

    void Create(Ref<StaticBoxShowVo> row);
    void Show();
};
