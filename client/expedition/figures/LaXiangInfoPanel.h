#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class LaXiangVo;
class SelectGroup;
class SpineHeroView;
class StaticHeroVo;
class StaticLaXiangCostVo;
class StaticLaXiangVo;

/// One figure: it is activated, raised, broken through and locked here. One tap on the breakthrough starts a series
/// that takes a step with every answer, until the items run out.
class PANEL(LaXiangInfoPanel, "UI/LaXiangGuanPanel/LaXiangInfoPanel") LaXiangInfoPanel : public BasePanel {
public:
    Ref<StaticLaXiangVo> staticVo;
    Ref<StaticHeroVo> staticHeroVo;
    Ref<LaXiangVo> laxiangVo;
    Ref<StaticLaXiangCostVo> staticCostVo;  // of the next level
    int maxCost = 1;                        // the steps of this grade

    Ref<SpineHeroView> heroView;
    CHILD Ref<Node> tsHero;
    CHILD Ref<Node> lveUpTrs;
    CHILD Ref<Image> bg;
    CHILD Ref<Label> txtName;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Label> txtLaXiangNum;
    CHILD Ref<Node> groupEft;  // activates
    CHILD Ref<Node> imgJihuo;  // in its place while that cannot be done
    CHILD Ref<Sprite> imgSuo;
    CHILD Ref<SelectGroup> radioGroup;

    CHILD Ref<Node> groupLevel;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtAdd;
    CHILD Ref<Label> txtJiBanCost;
    CHILD Ref<Label> txtGoldCost;
    CHILD Ref<Node> btnLevelUp;

    CHILD Ref<Node> groupTuPo;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Label> txtNext;
    CHILD Ref<Label> txtTuPoAdd;
    CHILD Ref<Sprite> imgProgress;
    Ref<TweenWidth> tw;
    CHILD Ref<Node> groupCost;
    CHILD Ref<Node> tupoObj;  // is copied for each step
    CHILD Ref<Node> btnQiangHua;
    CHILD Ref<Node> imgPt0;
    CHILD Ref<Node> imgPt1;

    CHILD Ref<Node> groupAdd;
    CHILD Ref<Sprite> imgAdd;
    // A title and a line each.
    CHILDREN(2) RefList<Label> txtJie6;
    CHILDREN(2) RefList<Label> txtStar6;

    void Create(Ref<StaticLaXiangVo> row);
    void Show(Value);
    void ClickBtn(Ref<Node> clicked);
    void ChangeTab(int tab);

    void OnStart() override;
    void Remove() override;

private:
    bool IsActive();
    void ShowHero();
    void ShowLevel();
    void ShowBreakthrough();
    void ShowSteps();
    void ShowExtras();
    void OnFigures(Value message);
    /// Tells the player what an inactive figure lacks.
    bool CheckActive();
    void Activate();
    void LevelUp();
    void ToggleLock();

    void StartSeries();
    void FillNextStep(Callback<void()> filled);
    void SendFirstStep();
    void SendStep();
    /// The step was refused, or its answer is lost.
    void LoseStep(Value);
    void ContinueSeries();
    void EndSeries(Value);
    void StopSeries();

    OpenRequest raising, breaking;
    bool goesOn = false;  // with the next answer
};
