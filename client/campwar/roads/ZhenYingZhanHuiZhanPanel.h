#pragma once

#include "client/arena/wars/FightSeries.h"
#include "client/ui/BasePanel.h"

class ChatPanel;
class MyDateTime;
class SelfCheckBox;
class ZhenYingZhanZhunBeiJuDianCell;

/// The battlefield: both roads while the evening's fights go on, with the camp's chat and flying comments. It polls
/// nothing, and plays every fight that the server sends.
class PANEL(ZhenYingZhanHuiZhanPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanHuiZhanPanel/ZhenYingZhanHuiZhanPanel") ZhenYingZhanHuiZhanPanel
    : public BasePanel {
public:
    // The last digit is the camp; "R1" and "R2" are the roads.
    CHILD Ref<Label> txtZhenYing1;
    CHILD Ref<Label> txtZhenYing2;
    CHILD Ref<Label> txtShiLi1;
    CHILD Ref<Label> txtShiLi2;
    CHILD Ref<Label> txtJiFen1;
    CHILD Ref<Label> txtJiFen2;
    CHILD Ref<Label> txtR1JiFen1;
    CHILD Ref<Label> txtR1JiFen2;
    CHILD Ref<Label> txtR2JiFen1;
    CHILD Ref<Label> txtR2JiFen2;
    CHILD Ref<Label> txtRank;
    CHILD Ref<Label> txtMyJiFen;
    CHILD Ref<Label> txtWinNum;
    CHILD Ref<Label> txtLoseNum;
    CHILD Ref<Label> txtLianSheng;
    CHILD Ref<Label> txtCountDown;
    CHILD Ref<Node> btnRank;
    CHILD Ref<Node> btnVideo;
    CHILD Ref<Node> btnLog;
    CHILD Ref<SelfCheckBox> checkDanMu;
    CHILD Ref<Node> objDanMuContainer;
    CHILD Ref<ChatPanel> chatPanel;
    // By road and camp, from the front back.
    CHILDREN(3) RefList<ZhenYingZhanZhunBeiJuDianCell> cells1_1 = NewList();
    CHILDREN(3) RefList<ZhenYingZhanZhunBeiJuDianCell> cells1_2 = NewList();
    CHILDREN(3) RefList<ZhenYingZhanZhunBeiJuDianCell> cells2_1 = NewList();
    CHILDREN(3) RefList<ZhenYingZhanZhunBeiJuDianCell> cells2_2 = NewList();
    FightSeries series;  // the fight that is replayed
    Ref<MyDateTime> nowDt;

    void ShowView(Value);
    void ShowRank(Value);
    void ShowBattle(Value);
    void AddBattlePlayIndex(Value closed);
    void OnSelectDanMu(int);
    void BtnClick(Ref<Node> btn);

    void SuperAwake() override;
    void OnFrame() override;

private:
    void ShowStrongholds();
    void ShowOwnFigures();
};
