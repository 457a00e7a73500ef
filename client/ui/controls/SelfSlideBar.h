#pragma once

#include "client/core/TimeLine.h"

/// A handle that the player draws along a track, from 0 at its left end to 1.
class SelfSlideBar : public Component {
public:
    CHILD Ref<Node> btn;
    Ref<Widget> uiWidget;  // the track: its own node's, when the template names no other
    CallFunction OnChanging;
    CallFunction OnChanged;  // once, after a press that moved it
    bool ifPress = false;
    int lastPos = 0;
    float nowValue = 0;
    bool changing = false;

    float NowValue() const;
    void NowValue(float value);

    void OnCreate() override;
    void OnFrame() override;

private:
    void Press(Ref<Node> handle, bool down);
};
