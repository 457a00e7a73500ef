#pragma once

#include "client/ui/BasePanel.h"

/// A bubble that tells what an attribute does. It takes no touches, and its opener closes it.
class PANEL(HeroShuXingDescPanel, "UI/HeroPanel/HeroShuXingDescPanel") HeroShuXingDescPanel : public BasePanel {
public:
    CHILD Ref<Node> group;
    CHILD Ref<Label> title;
    CHILD Ref<Label> desc;

    /// The type is 1 to 15; another leaves the texts. The place is in the world.
    void Create(int type, float x, float y, float z);
};
