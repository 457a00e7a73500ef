#pragma once

#include "engine/prelude.h"

class EquipVo;
class HeroStarComponent;
class StaticEquipVo;

/// The card of one piece of equipment: a stack of the rows that the piece needs. It only reads; after `Create` its
/// owner finds its height in `container`.
class EquipCard : public Component {
public:
    CHILD Ref<Widget> container;
    CHILD Ref<Widget> containerInside;
    CHILDREN(5) RefList<Label> attTypes = NewList();
    CHILDREN(5) RefList<Label> attValues = NewList();
    CHILD Ref<Label> txtKeQiangHua;  // behind the first attribute, which strengthening raises
    CHILD Ref<Label> txtSetName;
    CHILD Ref<Label> txtSetNum;
    CHILDREN(8) RefList<Label> txtSetPart = NewList();
    CHILDREN(5) RefList<Label> txtSetAddType = NewList();
    CHILDREN(5) RefList<Label> txtSetAddValue = NewList();
    CHILD Ref<Label> txtDesc1;
    CHILD Ref<Label> txtDesc;
    CHILDREN(25) RefList<Widget> lines = NewList();
    CHILD Ref<Sprite> bg;
    CHILD Ref<Sprite> colorBg;
    CHILD Ref<HeroStarComponent> heroStar;
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtBody;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtStrengLevel;
    CHILD Ref<Node> ifEquip;
    CHILD Ref<Node> txtFengYing;

    bool chatShow = false;  // somebody's piece, shown in passing: never marked as worn
    bool itemShow = false;  // a kind of piece, not one that the player has
    Ref<EquipVo> equipVo;
    RefList<Widget> showLines = NewList();  // from top to bottom

    void Show();
    /// Gives a centred frame the card's height, and puts the card's upper edge on the frame's.
    void FitInto(Ref<Widget> frame);

    void OnStart() override;

protected:
    /// Whether the hero or loadout that the card is shown for has this very piece.
    virtual bool OwnerHolds(Ref<EquipVo> piece);
    virtual bool OwnerHoldsTemplate(int templateId);
    /// A sealed piece above this level is marked.
    virtual int SealLevel();

    /// A loadout's card has no variant pieces, rows of fixed heights and the bare name of the suit.
    bool plain = false;

private:
    void ShowHead(Ref<StaticEquipVo> row);
    void ShowAttributes();
    void ShowUnknownAttributes(int color);
    /// Tells how many of them the owner has.
    int ShowSuitPieces(int suitId);
    void ShowSuit(int suitId);
    void ShowDescription(int line, Ref<Label> label, std::string text, int padding);
    void ShowLine(int line);
    void Stack();
};
