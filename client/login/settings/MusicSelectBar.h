/*
 * A row of the track list, which carries the callback of whoever opened the list, so that it need
 * not know its panel.
 */
#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/lists/EndlessScrollerBar.h"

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
