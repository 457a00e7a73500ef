/*
 * Declares a row of the tower list that keeps its table row and its own pending fight request.
 */
#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class StaticWuJinVo;

/// A floor of the tower. Its data is the floor's row.
class TEMPLATE("UI/WuJinPanel/WuJinBarRight") TEMPLATE("UI/WuJinPanel/WuJinBarLeft") WuJinBar
    : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Node> btnChallenge;
    CHILD Ref<Node> imgClear;
    CHILD Ref<Node> imgNoOpen;
    CHILD Ref<Sprite> img1;
    CHILD Ref<Sprite> img2;
    CHILD Ref<Node> btnInfo;
    Ref<StaticWuJinVo> staticWuJinVo;

    void OnStart() override;
    void Create(Value floor) override;
    void Show();
    void ClickBtn(Ref<Node> clicked);
    void CallSendPkt(Value);

private:
    // Open from a touch on btnChallenge until the next Show, so that a second touch sends no
    // second fight.
    OpenRequest fighting;
};
