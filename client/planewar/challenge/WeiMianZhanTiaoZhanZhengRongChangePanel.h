#pragma once

#include "client/model/UIDataModel.h"
#include "client/ui/BasePanel.h"

class HeroVo;
class WarSlotIcon;
class WeiMianZhanRoleVo;
class WeiMianZhanTiaoZhanCellIcon;

/// All three pairings of a challenge at once. Whole teams are dragged by their backdrops to change places, single
/// heroes by their slots. It edits the working teams, so the challenge sends what is changed here even unsaved.
class PANEL(WeiMianZhanTiaoZhanZhengRongChangePanel,
            "UI/WeiMianZhanPanel/WeiMianZhanTiaoZhanPanel/WeiMianZhanTiaoZhanZhengRongChangePanel")
    WeiMianZhanTiaoZhanZhengRongChangePanel : public BasePanel {
public:
    RefList<Node> groupLst = NewList();  // the backdrops, in the order in which a drop meets them
    CHILDREN(6) RefList<WeiMianZhanTiaoZhanCellIcon> herosMyLst1 = NewList();
    CHILDREN(6) RefList<WeiMianZhanTiaoZhanCellIcon> herosEnemyLst1 = NewList();
    CHILDREN(6) RefList<WeiMianZhanTiaoZhanCellIcon> herosMyLst2 = NewList();
    CHILDREN(6) RefList<WeiMianZhanTiaoZhanCellIcon> herosEnemyLst2 = NewList();
    CHILDREN(6) RefList<WeiMianZhanTiaoZhanCellIcon> herosMyLst3 = NewList();
    CHILDREN(6) RefList<WeiMianZhanTiaoZhanCellIcon> herosEnemyLst3 = NewList();
    Ref<WeiMianZhanRoleVo> weiMianZhanRoleVo;
    CHILD Ref<Node> btnSave;
    CHILD Ref<Node> sprGroup1;
    CHILD Ref<Node> sprGroup2;
    CHILD Ref<Node> sprGroup3;
    // Halos of the teams a, b and c. 1: a dragged team may be dropped here; 2: it is within reach.
    CHILD Ref<Node> guangquana1;
    CHILD Ref<Node> guangquanb1;
    CHILD Ref<Node> guangquanc1;
    CHILD Ref<Node> guangquana2;
    CHILD Ref<Node> guangquanb2;
    CHILD Ref<Node> guangquanc2;
    CHILD Ref<Node> parentTrans;  // of the player's slots, unless their team is being dragged
    Ref<HeroVo> currentHeroVo;
    Ref<WeiMianZhanTiaoZhanCellIcon> currentCellIcon;
    Vector3 initPosGroup1;
    Vector3 initPosGroup2;
    Vector3 initPosGroup3;
    Vector3 targetPointGroup1;  // where it was dropped last
    Vector3 targetPointGroup2;
    Vector3 targetPointGroup3;
    bool ifMv1 = false;
    bool ifMv2 = false;
    bool ifMv3 = false;
    RefList<Widget> widgets1 = NewList();  // lifted while the team is dragged
    RefList<Widget> widgets2 = NewList();
    RefList<Widget> widgets3 = NewList();
    float groupDis = 150;  // the reach between teams

    void Create(Ref<WeiMianZhanRoleVo> vo);
    void ShowView(Value);
    void BtnClick(Ref<Node> clicked);
    void ConfirmSave(Value);

    void onDragStart(Ref<Node> backdrop);
    void onDrag(Ref<Node> backdrop, Vector2 delta);
    void onDragEnd(Ref<Node> backdrop);
    void BuZhenGroupMove(Ref<Node> backdrop);
    void ExchangeRankData(Ref<UIDataModel::Formation> dic1, Ref<UIDataModel::Formation> dic2);

    /// The opponent's heroes are grey while anything is dragged.
    void WeiMianZhanTiaoZhanCellIconDragStart(Value icon);
    void WeiMianZhanTiaoZhanCellIconDragEnd(Value icon);
    void BuZhenMove(Value icon);
    void BuZhenShangZhen(Value hero);
    void IconClick(Value icon);

    void OnStart() override;
    void Remove() override;

private:
    void GoOn(Value);
    RefList<WarSlotIcon> Slots();
    int TeamOf(Ref<Node> backdrop);
    void HideHalos();
    void DimOpponent(bool dim);
};
