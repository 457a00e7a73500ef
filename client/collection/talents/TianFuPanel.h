#pragma once

#include "client/ui/BasePanel.h"

class GuideTipPanel;
class SelectGroup;
class TianFuCell;

/// The talents: four trees, and two pages of rows that are made when their tab is chosen.
class PANEL(TianFuPanel, "UI/TianFuPanel/TianFuPanel") TianFuPanel : public BasePanel {
public:
    CHILD Ref<Label> txtPrice;  // the points to spend
    CHILD Ref<Node> btnBuy;
    CHILD Ref<Node> btnReset;
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> groupBattle;  // what the first three trees share
    CHILD Ref<Node> groupLiLiang;
    CHILD Ref<Node> groupFaShu;
    CHILD Ref<Node> groupFuZhu;
    CHILD Ref<Node> groupLingZhu;
    CHILD Ref<Node> pages;
    CHILD Ref<GuideTipPanel> guideTip119;
    RefList<TianFuCell> cells = NewList();
    RefList<TianFuCell> lingzhuCells = NewList();
    Ref<Node> objShuXing;
    Ref<Node> objBuZhen;
    int nowType = 1;

    void SuperAwake() override;
    void Remove() override;
    void OnChange(int index);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

private:
    void ShowCells(RefList<TianFuCell> tree);
    void OnTipSeen(Value);
    void AskReset();
    void Reset(Value group);
};
