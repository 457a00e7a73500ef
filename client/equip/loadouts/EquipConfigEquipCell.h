#pragma once

#include "engine/prelude.h"

class EquipVo;

/// The icon of a piece with its name below it.
class TEMPLATE("UI/HeroPanel/EquipConfig/EquipConfigEquipCell") EquipConfigEquipCell : public Component {
public:
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    Ref<EquipVo> equipVo;
    CHILD Ref<Node> groupNew;
    CHILD Ref<Node> imgSuo;
    bool bl = false;  // it draws only where the template sets this
    int cellId = 0;

    /// None empties the cell.
    void Create(Ref<EquipVo> piece);
    void Show();
};
