#pragma once

#include "client/hero/growth/HeroGrowthPage.h"

class EndlessScrollView;
class PackageVo;
class ShengJiSelectItem;

/// The level-up page: it feeds EXP items or other heroes, and shows beforehand what they bring.
class HeroShengJiPanel : public HeroGrowthPage {
public:
    // The sub-tabs.
    static constexpr int ItemsPage = 1;
    static constexpr int HeroesPage = 2;

    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> groupItem;
    CHILD Ref<Node> groupHero;
    CHILDREN(5) RefList<ShengJiSelectItem> items = NewList();
    CHILD Ref<EndlessScrollView> itemscroller;
    CHILD Ref<Sprite> progress;
    CHILD Ref<Sprite> progressPre;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Label> txtExp;
    CHILD Ref<Label> txtAddLevel;
    CHILD Ref<Node> btnFangRu;
    CHILD Ref<Node> fangruPt;

    Ref<Node> scrollHero;  // the panel's grid of heroes
    int nowType = ItemsPage;
    int maxFangRuLevel = 0;  // what the one-key fill aims at
    bool yichu = false;      // the hero would pass the player's level
    bool ifRareS = false;
    int lastSelect = 0;  // heroes in the last preview

    /// The tab was chosen: all begins anew.
    void ChangePage(Ref<HeroVo> hero, CallBackFunctionWithInt cb);
    /// What is chosen stays.
    void ChangeHero(Ref<HeroVo> hero, Ref<Node> scrollHero, CallBackFunctionWithInt cb);
    /// Lets go of the chosen items.
    void ResetItem();
    void ChangeSelect(int page);
    void OnClick(Ref<Node> clicked);
    static int Sort(Ref<PackageVo> a, Ref<PackageVo> b);
    void SelectHero(Value) override;

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;

private:
    void ShowView();
    void ShowProgress();
    void ShowItem(Value);
    void UpdateItem(Value changedEntry);
    /// Moves the preview bar and tells the levels gained.
    int Preview(int64_t added);
    void ShowAddLevel(int levels);
    int64_t ChosenHeroesExp();

    void FillItems();
    void FillHeroes();
    void FeedHeroes();
    void ConfirmOk(Value);
    void AskYiChu(Value);
    void ConfirmYiChu(Value);
    void ConfirmItem(Value);

    void OnPackage(Value);
    void OnRoleHeroInfo(Value message);

    int64_t unitsAtFeed = 0;  // of EXP items in the bag, while a feed of them has not been seen taken
};
