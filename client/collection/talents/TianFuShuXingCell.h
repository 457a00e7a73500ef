#pragma once

#include "client/collection/talents/TalentRow.h"
#include "client/core/OpenRequest.h"

class SpriteAnimation;
class TweenController;

/// A talent of the attribute page. It does not wait for the server: it takes the points and counts its value up at
/// once.
class TianFuShuXingCell : public TalentRow {
public:
    Ref<TouchArea> boxLevelUp;
    Ref<TouchArea> boxMax;
    CHILD Ref<TweenController> tcForward;
    CHILD Ref<TweenController> tcReverse;
    CHILD Ref<Tween> twBar;
    CHILD Ref<SpriteAnimation> eft;
    CHILD Ref<Node> EftGroup;
    int nowTianFuDian = 99999999;  // the points at the last report
    // The count-up.
    bool ifUpdate = false;
    int nowValue = 0;
    int addValue = 0;
    float nowTm = 0;

    void ShowView();
    void BtnClick(Ref<Node> clicked);
    void OnStart() override;
    void OnFrame() override;

private:
    void OnTalents(Value);
    void EnableButtons(bool enabled);
    void TakeBack(Value);
    void CountUp(int levels);
    void StartCounting(Value);
    void HideSparkle(Value);

    OpenRequest raising;
    int unansweredPoints = 0;  // taken from the model since its last report
};
