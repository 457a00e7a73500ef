#pragma once

#include "client/ui/BasePanel.h"

class DropItem;
class SpineHeroView;
class StaticJiaYuanChongWuVo;

/// The pet: it is fed once a day and then goes on an outing. It needs a name first.
class PANEL(JiaYuanPetPanel, "UI/JiaYuanPanel/JiaYuanPetPanel/JiaYuanPetPanel") JiaYuanPetPanel : public BasePanel {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtExp;
    CHILD Ref<Label> txtAdd;
    CHILD Ref<Label> txtGold;
    CHILD Ref<Sprite> imgExp;
    CHILD Ref<Node> btnAnPai;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnRename;
    CHILD Ref<Node> btnFeed;
    CHILD Ref<Node> objOut;
    CHILD Ref<Node> tsPet;
    CHILDREN(7) RefList<Sprite> items;  // what it may bring
    bool ifFeed = false;                // it was fed from this panel, and stays in sight
    Ref<SpineHeroView> petView;
    Ref<StaticJiaYuanChongWuVo> staticChongWuVo;

    /// The place of a reward type among `items`; 0 for any other.
    static int GetItemIndex(int type);
    /// The figure of the player's pet as the only child of a node; none when its level has no row.
    static Ref<SpineHeroView> MakePet(Ref<Node> parent);

    void OnStart() override;
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

private:
    void OnResult(Value);
    void StartAgain(Value);
    void ShowLevel();
    void AskFirstName();
    void AskName(int type);
    void ClickFeed();
    void Feed(Value);
    void GiveTreat(Value);
    void Play(Value animation);
};

/// What the pet brought home from its outing.
class PANEL(JiaYuanPetResultPanel, "UI/JiaYuanPanel/JiaYuanPetPanel/JiaYuanPetResultPanel") JiaYuanPetResultPanel
    : public BasePanel {
public:
    CHILD Ref<DropItem> dropItem;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> tsPet;

    void OnStart() override;
};
