#pragma once

#include "client/ui/BasePanel.h"

class DropItem;
class EndlessScrollView;
class HeroIcon;
class HeroVo;
class StaticZuDuiTaskVo;
class WidgetAlign;
class ZuDuiTaskVo;

/// Chooses the party of one task. It takes the task out of the plan while it is open, and puts a whole party that was
/// not sent back into it.
class PANEL(ZuDuiTaskInfoPanel, "UI/ZuDuiZhanPanel/ZuDuiTaskInfoPanel") ZuDuiTaskInfoPanel : public BasePanel {
public:
    Ref<ZuDuiTaskVo> taskVo;
    Ref<StaticZuDuiTaskVo> staticTaskVo;
    CHILD Ref<DropItem> dropItem;
    CHILD Ref<Label> txtName;
    CHILDREN(3) RefList<HeroIcon> heros = NewList();
    CHILDREN(3) RefList<Sprite> needTypes = NewList();
    CHILDREN(3) RefList<Label> txtAdd = NewList();
    CHILD Ref<Label> txtMyDamage;
    CHILD Ref<Label> txtMyDamage0;  // the bonus for rarities
    CHILD Ref<Label> txtMyDamage1;  // the bonus for types
    CHILD Ref<Label> txtTeamDamage;
    CHILD Ref<Label> txtAllDamage;
    CHILD Ref<WidgetAlign> align1;
    CHILD Ref<WidgetAlign> align2;
    CHILD Ref<Node> btnYiJian;   // picks a party
    CHILD Ref<Node> btnPaiQuan;  // sends it
    CHILD Ref<Node> btnRule;
    CHILD Ref<EndlessScrollView> scroller;
    RefList<HeroVo> allHero = NewList();
    RefList<HeroVo> nowSelectHeros = NewList();  // the cells share this list

    void Create(int taskId);
    void OnStart() override;
    void Remove() override;
    void ShowView(Value);
    void ShowHero();
    /// Takes a hero into the party, or out of it.
    void ClickHero(Value hero);
    void BtnClick(Ref<Node> clicked);

private:
    void TakeOverPlan();
    void WriteBackPlan();
    bool HasParty();
    int Score(Ref<HeroVo> hero);
    void ShowSlots(Ref<List<int>> templates);
    void ShowNeededTypes(Ref<List<int>> templates);
    void ShowEstimate(Ref<List<int>> templates);
    void PickParty();
    void Dispatch();

    bool sent = false;
};
