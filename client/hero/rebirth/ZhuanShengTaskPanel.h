#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class Active7Vo;
class EndlessScrollView;

/// The way to the next rebirth: tasks, the boss, the rebirth itself. From the second one on, a further list of tasks is
/// claimed before the boss.
class PANEL(ZhuanShengTaskPanel, "UI/HeroPanel/ZhuanShengTaskPanel/ZhuanShengTaskPanel") ZhuanShengTaskPanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> btnJiHuo;
    CHILD Ref<Node> btnBoss;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> btnRule;
    CHILD Ref<Node> objLast;  // no rebirth is left, and no task
    CHILD Ref<Label> txtLevel;
    CHILDREN(9) RefList<Node> descs = NewList();  // by the count of rebirths
    bool finish = false;                          // the first list is complete
    bool finish2 = true;                          // and the claimed one

    void Show(Value message);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    static bool AllComplete(RefList<Active7Vo> tasks);
    void FightBoss();
    void OnBattle(Value message);

    OpenRequest claim;
    OpenRequest fight;
};
