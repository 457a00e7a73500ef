#pragma once

#include "engine/prelude.h"

/// Darkens the screen but for a rectangular hole.
class GuideAreaMask : public Component {
public:
    // The dark pieces, each with its pivot on the hole's edge, and the hole's frame.
    CHILD Ref<Widget> texL;
    CHILD Ref<Widget> texR;
    CHILD Ref<Widget> texU;
    CHILD Ref<Widget> texD;
    CHILD_OR_NONE Ref<Widget> texC;
    Vector3 position;  // of the hole's middle
    int width = 0;
    int height = 0;

    void SetPosition(Vector3 position, int width, int height);
    void ShowView();
    /// The edge is outside.
    bool IfInArea(Vector3 point);
};
