#pragma once

#include "engine/prelude.h"

class EquipVo;
class HeroStarComponent;
class HeroVo;
class StaticEquipVo;

/// The card of one piece of equipment: a stack of the rows that the piece needs. It only reads; after `Create` its
/// owner finds its height in `container`.
class TEMPLATE("UI/EquipPanel/EquipInfoOneCell") EquipInfoOneCell : public Component {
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
    Ref<HeroVo> nowHero;
    RefList<Widget> showLines = NewList();  // from top to bottom
    int level = -1;                         // decides whether a seal still holds

    /// The hero may be none. A level of -1 means the player's own.
    void Create(Ref<HeroVo> hero, Ref<EquipVo> equip, bool chatShow, bool itemShow, int level);
    void Show();

    void OnStart() override;

private:
    void ShowHead(Ref<StaticEquipVo> row);
    void ShowAttributes();
    void ShowUnknownAttributes(int color);
    /// Tells how many of them the hero wears.
    int ShowSuitPieces(int suitId);
    void ShowSuit(int suitId);
    void ShowDescription(int line, Ref<Label> label, std::string text, int padding);
    void ShowLine(int line);
    void Stack();
};
