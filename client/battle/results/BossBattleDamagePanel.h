#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class BattleHero;
class BattleModel;
class EndlessScrollView;
class HeroIcon;
class SelectGroup;

/// What one fighter dealt and healed. Its data is a list: the best value of the side, the fighter, the player's name.
class TEMPLATE("UI/BossBattle/BossDamageBar") BossDamageBar : public EndlessScrollerBar {
public:
    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Sprite> barDamage;
    CHILD Ref<Sprite> barHealth;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtDamage;
    CHILD Ref<Label> txtHealth;
    int64_t max = 0;
    Ref<BattleHero> role;

    void Create(Value data) override;
};

/// The statistics of a battle: of one side, or of both with a tab for each.
class PANEL(BossBattleDamagePanel, "UI/BossBattle/BossBattleDamagePanel") BossBattleDamagePanel : public BasePanel {
public:
    CHILD Ref<Label> damage;
    CHILD Ref<Node> groupScroller;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> group;
    CHILD Ref<SelectGroup> selectGroup;
    // The names on the two looks of each tab.
    Ref<Label> name0;
    Ref<Label> name00;
    Ref<Label> name1;
    Ref<Label> name10;
    std::string nowName;  // of the side's player
    RefList<BattleHero> role = NewList();
    RefList<BattleHero> role1 = NewList();
    RefList<BattleHero> role2 = NewList();
    bool ifXueZhan = false;  // both sides

    void CreateInfo(RefList<BattleHero> fighters);
    void CreateXueZhanInfo(Ref<BattleModel> battle);
    void RadioChangeHandler(int index);

    void SuperAwake() override;
    void Remove() override;
};
