#pragma once

#include "engine/prelude.h"

class EndlessScrollView;

/// Part of every `Window`: gives a long screen's spare room to its largest list or text. The window and the grounds
/// behind grow with it, what stands above rises, what stands below sinks. With `fits`, the window of a short text
/// shrinks; that of a list shrinks around few rows, unless it has tabs, and grows again when more come.
class TallWindow : public Component {
public:
    bool grows = true;
    bool fits = false;

    /// For a window that is no `Window`: makes it as high as what the list holds, if the screen has the room.
    NOT_FOR_SCRIPTS static void Fit(const Ref<Node>& window, const Ref<ClipPanel>& list, float length);

    void OnCreate() override;
    void OnStart() override;
    void OnLateFrame() override;

private:
    Weak<EndlessScrollView> rows;  // the list that the window fits
    float unused = 0;              // what it took from that list
    bool filled = false;           // the rows that it opened with are known
};
