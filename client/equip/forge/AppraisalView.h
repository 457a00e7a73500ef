#pragma once

#include "client/core/ListeningComponent.h"

class SelfCheckBox;

/// What both views of appraising have: the boxes for the continuous and the hundredfold mode, which exclude each
/// other, and the box that unlocks all suit pieces.
class AppraisalView : public ListeningComponent {
public:
    // The `value`s of the boxes.
    static constexpr int ContinuousBox = 0;
    static constexpr int HundredfoldBox = 1;
    static constexpr int SuitLockBox = 2;

    CHILD Ref<SelfCheckBox> checkbox;
    CHILD Ref<SelfCheckBox> checkbox100;
    CHILD Ref<SelfCheckBox> checkboxSuoDing;
    CHILD Ref<Node> jianDing100Mask;  // takes the box's touches while that mode is off
    CHILD Ref<Node> btnStop;
    CHILD Ref<Label> txtPrice;

    void AddCheckBox();
    void Select(int id);
    /// Locks or unlocks every suit piece of the bag.
    void TaozhuangRongLianSuo(bool ifSuo);
    /// The player confirmed the settings of the hundredfold mode.
    virtual void RongLianSetCallBack();
    virtual void BtnClick(Ref<Node> clicked);

    void OnCreate() override;

protected:
    virtual void SetContinuous(bool on);
    virtual void SetHundredfold(bool on);

private:
    void SwitchHundredfold(bool on);
    void ToggleSuitLock();
};
