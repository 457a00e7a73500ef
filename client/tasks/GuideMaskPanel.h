#pragma once

#include "client/ui/BasePanel.h"

class Figure;
class GuideAreaMask;
class GuideBtnInfo;
class SelfRenderQueueSorter;
class StaticGuideVo;

/// Shows the tutorial's rows, one after the other, and tells `GuideManager` when the player has done what one asks.
/// Between rows it blocks every touch. A row that it shows already is not started again.
class PANEL(GuideMaskPanel, "UI/GuidePanel/GuideMaskPanel") GuideMaskPanel : public BasePanel {
public:
    static constexpr float NotComputed = -999999;

    CHILD Ref<Node> colliderObj;
    CHILD Ref<Node> guideBtnMask;
    CHILD Ref<Node> liftedGroup;   // stands in for the lifted button's parent
    CHILD Ref<Node> objGuangQuan;  // the ring around that button
    CHILD Ref<GuideAreaMask> guideAreaMask;
    // The guide and her words, on either side.
    CHILD Ref<Node> groupGuideTipL;
    CHILD Ref<Node> groupGuideTipR;
    CHILD Ref<Figure> animL;
    CHILD Ref<Figure> animR;
    CHILD Ref<Label> txtGuideTipL;
    CHILD Ref<Label> txtGuideTipR;
    CHILDREN(10) RefList<Node> tsPos;  // where she can stand
    // Formation rows: the drag arrows, the dark bands above and below the slots, their frame, and the words.
    CHILD Ref<Node> buZhenMoveLtoR;
    CHILD Ref<Node> buZhenMoveRtoL;
    CHILD Ref<Node> guideBuZhenMask;
    CHILD Ref<Node> tsBuZhenMaskU;
    CHILD Ref<Node> tsBuZhenMaskD;
    CHILD Ref<Widget> tsBuZhenMaskC;
    CHILD Ref<Node> groupBuZhenGuide;
    CHILD Ref<Label> txtBuZhenGuide;

    Ref<StaticGuideVo> nowGuideVo;
    Ref<GuideBtnInfo> nowGuideBtnInfo;
    Ref<Node> lastBtnParent;
    RefList<SelfRenderQueueSorter> sorters = NewList();  // inside the lifted button
    bool blPnClose = false;
    bool blPnOpen = false;
    Ref<List<int>> lastIndex = NewList();  // the heroes of the two slots before the swap
    Vector3 anchorOffset;
    float anchorOffsetY = NotComputed;  // how far the ends of a long screen lie beyond those of the layout

    /// The real button is lifted above the mask, so that its own action runs when it is pressed.
    void AddGuideBtn(Ref<GuideBtnInfo> info, Ref<StaticGuideVo> row);
    void PanelClose(Ref<StaticGuideVo> row);
    void PanelOpen(Ref<StaticGuideVo> row);
    void AreaClick(Ref<StaticGuideVo> row);
    void BuZhenMove(Ref<StaticGuideVo> row);
    /// Ends the row without completing it.
    void Stop();
    bool IsSpeaking();

    void SuperAwake() override;
    void RemovePanel() override;
    void Remove() override;
    void OnLateFrame() override;

private:
    /// False when this row is shown already.
    bool Begin(Ref<StaticGuideVo> row);
    void Complete();
    void SetBlank();
    void GetAnchorOffset();
    void SetGuideTip();

    void SetGuideBtn();
    void ResetGuideBtn();
    void MoveButton(Ref<Node> btn, Ref<Node> parent);
    void FollowButton();

    void OnGuideClick(Ref<Node> clicked);
    void OnAreaClick(Ref<Node> clicked);
    void OnPnClose(Value panel);
    void OnPnOpen(Value panel);
    void OnBuZhen(Value);

    int lastBtnPlace = 0;    // among its siblings
    float completedAt = -1;  // when the player did what the last row asked
};
