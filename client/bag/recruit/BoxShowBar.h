#pragma once

#include "engine/prelude.h"

/// The heroes of one quality in the odds. It hangs from its upper edge.
class TEMPLATE("UI/ZhaoMuPanel/BoxShowBar") BoxShowBar : public Component {
public:
    int color = 0;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Sprite> imgBgCol;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtSum;
    CHILD Ref<Widget> txtContainer;
    CHILD Ref<Widget> container0;  // the header
    CHILD Ref<Widget> container;   // the cells
    CHILD Ref<Widget> widThis;
    CHILD Ref<Widget> bg;

    void Create(int quality);
    void Show();
};
