#pragma once

#include "engine/prelude.h"

/// A row of buttons at the screen's right edge. Folded, only its first is to be seen.
class GameLevelBtnFit : public Component {
public:
    RefList<Node> btns = NewList();
    CHILD Ref<Node> btnOpen;
    CHILD Ref<Node> btnClose;
    CHILD Ref<Node> groupBtns;  // the frame with the two toggles
    Ref<TweenPosition> tp;
    Vector3 startPos;  // where it stands folded
    int lastJ = 0;     // how many buttons were shown

    void SetStartY(float y);
    /// Closes the gaps of hidden buttons. The row folds when their number has changed.
    void Fit();
    void BtnClick(Ref<Node> clicked);

    void OnCreate() override;
    void OnStart() override;

private:
    void ShowToggle(bool open);
};
