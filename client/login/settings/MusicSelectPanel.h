#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class StaticMusicVo;

/// One track.
class TEMPLATE("UI/SetPanel/MusicSelectPanel/MusicSelectBar") MusicSelectBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> objSelect;  // it is playing
    CallBackFunctionWithObject cb;
    Ref<StaticMusicVo> staticMusicVo;

    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
};

/// The tracks of the playlist, beside the button that asked for them.
class PANEL(MusicSelectPanel, "UI/SetPanel/MusicSelectPanel/MusicSelectPanel") MusicSelectPanel : public BasePanel {
public:
    CHILD Ref<Node> tsContainer;
    CHILD Ref<EndlessScrollView> scrollView;
    CallBackFunctionWithObject cb;  // gets the chosen track

    void Create(CallBackFunctionWithObject callback, Vector3 localPosition);
    void ShowView();
};
