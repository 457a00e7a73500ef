#pragma once

#include "engine/prelude.h"

class EquipVo;
class HeroVo;

/// The card of one piece of equipment: picture, name, power and attributes.
class TEMPLATE("UI/EquipPanel/EquipInfoOneCell") EquipInfoOneCell : public Component {
public:
    CHILD Ref<Widget> container;
    CHILD Ref<Image> icon;
    CHILD_OR_NONE Ref<Sprite> equipBg;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtZhanLi;
    CHILD Ref<Label> txtAttributes;

    /// A hero who wears it, or none; what kind of popup asks; the level that its requirement is checked with.
    void Create(Ref<HeroVo> hero, Ref<EquipVo> equip, bool chatShow, bool itemShow, int level);
};
