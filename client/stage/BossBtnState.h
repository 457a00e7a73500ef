#pragma once

#include "engine/prelude.h"

class Figure;
class TouchArea;

/// The boss button. Each of its three states has a pose and a caption; on the way to another it takes no touches.
class BossBtnState : public Component {
public:
    // What a touch does.
    static constexpr int Single = 1;
    static constexpr int Series = 2;
    static constexpr int Cancel = 3;

    Ref<TouchArea> box;
    CHILD Ref<Figure> anim;
    CHILD Ref<Node> txtAttack;
    CHILD Ref<Node> txtLianXu;
    CHILD Ref<Node> txtNum;
    int NowState = Single;  // the old one until a transition has ended
    bool isPlay = false;

    /// At once.
    void SetState(int state);
    /// With the transition that leads out of `NowState`.
    void ChangeState(int state);
    void OnAnimStop(Value state);

    void OnDestroy() override;

private:
    void Rewind();
    void ShowCaption(int state);
};
