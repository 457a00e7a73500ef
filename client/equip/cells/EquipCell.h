#pragma once

#include "engine/prelude.h"

class EquipVo;
class HeroVo;
class StaticEquipVo;

/// The icon of a piece of equipment, with its quality, levels and marks.
class TEMPLATE("UI/EquipPanel/EquipCell") EquipCell : public Component {
public:
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Label> txtName;   // always empty
    CHILD Ref<Label> txtLevel;  // how far it is strengthened
    Ref<EquipVo> equipVo;
    CHILD Ref<Label> zhuangdeng;
    CHILD Ref<Node> groupNew;
    CHILD Ref<Node> imgSuo;
    CHILD Ref<Node> imgStrengSuo;
    CHILD Ref<Sprite> bg;
    CHILD Ref<Image> imgZhuanSheng;
    bool fly = false;  // a hero wears the piece
    Ref<StaticEquipVo> staticEquipVo;

    /// None empties the cell.
    void Create(Ref<EquipVo> piece);
    void Show();
    /// A worn piece flies to the hero of the open loadout editor.
    void ShowFly();
    /// The player has seen the piece now.
    void MarkSeen();
    /// The piece's card, beside the one that the hero wears in its place. The hero may be none.
    void OpenCard(Ref<HeroVo> hero);

private:
    void ShowEmpty();
};
