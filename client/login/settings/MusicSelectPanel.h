#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/BasePanel.h"

class EndlessScrollView;

/// The tracks of the playlist, beside the button that asked for them.
class PANEL(MusicSelectPanel, "UI/SetPanel/MusicSelectPanel/MusicSelectPanel") MusicSelectPanel : public BasePanel {
public:
    CHILD Ref<Node> tsContainer;
    CHILD Ref<EndlessScrollView> scrollView;
    CallBackFunctionWithObject cb;  // gets the chosen track

    void Create(CallBackFunctionWithObject callback, Vector3 localPosition);
    void ShowView();
};
