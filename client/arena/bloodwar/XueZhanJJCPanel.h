#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class SelectBtn;
class SelectGroup;
class SelfCheckBox;
class ShengJiSelectHero;
class TweenPosition;
class XueZhanYaZhuCell;

/// The blood war: the week's fights for points on the first tab, the knockouts of this server and of all on the others.
class PANEL(XueZhanJJCPanel, "UI/XueZhanPanel/XueZhanJJCPanel") XueZhanJJCPanel : public BasePanel {
public:
    static constexpr int ScoreFight = 0;
    // The looks of the two switches.
    static constexpr int OffersWar = 1;
    static constexpr int OffersProtection = 2;
    static constexpr int OffersNothing = 3;

    LIVES_WITH(Scene) static int lastJiFen;  // the score before the latest fight
    LIVES_WITH(Scene)
    static int NowBattleType;  // what the next replay shows: `ScoreFight`, or the size of a knockout round

    CHILD Ref<Node> groupJiFen;
    CHILD Ref<Node> groupJiFen2;
    CHILD Ref<Node> groupJuZhong;
    CHILD Ref<Widget> juzhongBg;
    CHILD Ref<Node> btnEdit;
    CHILD Ref<Node> btnRule;
    CHILD Ref<Node> btnQuanMinRule;
    CHILD Ref<Sprite> btnBattle;
    CHILD Ref<Label> txtBattle;
    CHILD Ref<Node> btnBox;
    CHILD Ref<Sprite> imgBox;
    CHILD Ref<Node> eftTrans;
    CHILD Ref<Label> txtTime;  // fights left
    CHILD Ref<Label> txtBattleNum;
    CHILD Ref<Label> txtWinNum;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Node> group32;  // the knockout
    // The red dots of the first two tabs, one for each of their looks.
    CHILD Ref<Node> jifenpt0;
    CHILD Ref<Node> jifenpt1;
    CHILD Ref<Node> pt320;
    CHILD Ref<Node> pt321;
    CHILD Ref<Label> txtLianShengAdd;
    CHILD Ref<Label> txtLianShengNum;
    CHILD Ref<Label> txtWinRate;
    CHILD Ref<SelfCheckBox> checkAutoBattle;
    CHILD Ref<Node> groupBaoHu;
    CHILD Ref<Node> groupXueZhan;
    CHILD Ref<Label> txtZhanLi0;
    CHILD Ref<Label> txtZhanLi1;
    CHILD Ref<Label> txtZhanLi2;
    CHILD Ref<Node> btnRanking;
    CHILD Ref<Node> iconScroller;
    CHILD Ref<Node> imgPiPeiBg;
    CHILD Ref<Sprite> imgXueZhan;
    CHILD Ref<Sprite> imgBaoHu;
    CHILD Ref<Label> txtPiPeiJiFen;
    CHILD Ref<Label> txtRewardTime;
    CHILD Ref<Node> groupXueZhanLianSheng;
    CHILD Ref<Node> bgXueZhanBaoHu;
    CHILD Ref<Node> bgXueZhanLianSheng;
    CHILD Ref<SelectGroup> radioGroup;
    CHILD Ref<SelectBtn> s0;
    CHILD Ref<SelectBtn> s1;
    CHILDREN(6) RefList<ShengJiSelectHero> herosShouFa = NewList();
    CHILDREN(5) RefList<ShengJiSelectHero> herosQianPai = NewList();
    CHILDREN(5) RefList<ShengJiSelectHero> herosHouPai = NewList();
    CHILD Ref<XueZhanYaZhuCell> xueZhanYaZhuCell;
    Ref<List<int>> lianShengArray = NewList();
    Ref<TweenPosition> tw;  // runs the heads by
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;

    /// Ends the search for an opponent as well.
    void ShowView(Value);
    void UpdateBuZhen(Value);
    void UpdateRedPoint(Value);
    void ChangeSelfAkt(int look);
    void radioChangeHandler(int tab);
    void BtnClick(Ref<Node> clicked);
    /// Claims the chest.
    void OnTimeLineFunc(Value);

    /// A fight: the heads run by until `OnMoveEnd`, and a moment later `OnCallBattle` asks the server.
    void Battle();
    void OnMoveEnd();
    void OnCallBattle(Value);
    /// The box for automatic fights was ticked or unticked.
    void OnChange(int value);
    void AutoBattle(Value closedResult);

    /// Once a week: tells that the scores begin anew.
    void CheckTip();
    /// Once a week: offers to go to war.
    void ShowConfirm();

    void SuperAwake() override;
    void OnStart() override;
    void Remove() override;

private:
    void ShowRecord();
    void ShowState();
    void TakeTouches(bool takes);
    void OpenFormation();
    void OpenRanking();
    void OpenChest();
    void AskToGoToWar();
    void ChangeState(Value state);
    void DrawHeads();
    void StopAutoBattle();
    void EndSearch();
    void OnAnswer(Value);
    /// Automatic fights go on when the old link took one with it.
    void OnRelink(Value);
    /// The fight was refused, or nobody answered.
    void LoseFight(Value);
    void GoOnFighting();

    bool inFight = false;  // from the search for an opponent until the result closes
    OpenRequest chestClaim, fighting;
};
