#pragma once

#include "client/ui/BasePanel.h"

class MyDateTime;
class ZhenYingZhanZhunBeiJuDianCell;

/// The map before an evening's fights, where the player takes one of the two roads. It gives way to the battlefield
/// when its countdown ends.
class PANEL(ZhenYingZhanZhunBeiPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanZhunBeiPanel/ZhenYingZhanZhunBeiPanel") ZhenYingZhanZhunBeiPanel
    : public BasePanel {
public:
    CHILD Ref<ClipPanel> pn;
    CHILD Ref<Widget> maxBg;
    // Where the strongholds stand, by first and second camp: 1 RenZu, 2 EMoZu, 3 ShouZu, 4 WangLingZu.
    CHILD Ref<Node> group1_2;
    CHILD Ref<Node> group1_3;
    CHILD Ref<Node> group1_4;
    CHILD Ref<Node> group2_3;
    CHILD Ref<Node> group2_4;
    CHILD Ref<Node> group3_4;
    CHILD Ref<Node> group2_1;
    CHILD Ref<Node> group3_1;
    CHILD Ref<Node> group4_1;
    CHILD Ref<Node> group3_2;
    CHILD Ref<Node> group4_2;
    CHILD Ref<Node> group4_3;
    CHILD Ref<Node> groupFlag0;
    CHILD Ref<Node> groupFlag1;
    CHILD Ref<Image> imgGuang0;
    CHILD Ref<Image> imgGuang1;
    // By road and camp, from the front back.
    CHILDREN(3) RefList<ZhenYingZhanZhunBeiJuDianCell> cells1_1 = NewList();
    CHILDREN(3) RefList<ZhenYingZhanZhunBeiJuDianCell> cells1_2 = NewList();
    CHILDREN(3) RefList<ZhenYingZhanZhunBeiJuDianCell> cells2_1 = NewList();
    CHILDREN(3) RefList<ZhenYingZhanZhunBeiJuDianCell> cells2_2 = NewList();
    CHILD Ref<Image> imgFlag0;
    CHILD Ref<Image> imgFlag1;
    CHILD Ref<Image> imgZhenYing0;
    CHILD Ref<Image> imgZhenYing1;
    CHILD Ref<Label> txtWinNum0;
    CHILD Ref<Label> txtWinNum1;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Node> btnBuZhen;
    CHILD Ref<Node> buZhenPt;
    Ref<MyDateTime> tm;
    int64_t targetTime = 0;
    bool ifMove = true;  // the map is still to be centred

    void ShowView(Value);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void OnFrame() override;
    void Remove() override;

private:
    void ShowCamps();
    void MarkOwnCamp();
    /// Shows the layout of this war's camps and hides the others.
    Ref<Node> ShowLayout();
    /// Gives the middle of their places.
    Vector2 PlaceStrongholds(Ref<Node> layout);
    void CentreOn(Vector2 middle);
    void HintOnceADay();
};
