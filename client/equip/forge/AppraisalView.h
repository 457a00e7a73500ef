#pragma once

#include "client/core/ListeningComponent.h"

class SelfCheckBox;

/// What both views of appraising have: the mode with its two boxes, the run of the continuous mode, and the box that
/// unlocks all suit pieces. One view is open at a time; the mode and the run are its.
class AppraisalView : public ListeningComponent {
public:
    enum class Mode { Single, Continuous, Hundredfold };
    static constexpr int NoSlot = -1;
    // The `value`s of the boxes.
    static constexpr int ContinuousBox = 0;
    static constexpr int HundredfoldBox = 1;
    static constexpr int SuitLockBox = 2;

    static inline int nowLianXu = NoSlot;       // the slot of the run, which lasts no longer than the continuous mode
    static inline bool LianXuJianDing = false;  // the continuous mode is on
    static inline bool JianDing100 = false;     // or the hundredfold one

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
    /// Ends the run, and says so.
    void LianXuJianDingStop(Value);
    /// The same without a word.
    virtual void EndRun();
    virtual void BtnClick(Ref<Node> clicked);

    void OnCreate() override;

private:
    void SwitchTo(Mode chosen);
    void ToggleSuitLock();
};
