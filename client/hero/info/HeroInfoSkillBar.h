#pragma once

#include "engine/prelude.h"

class StaticSkillVo;

/// A skill with its sign, name and description.
class TEMPLATE("UI/HeroTuJianPanel/HeroInfoPanel/HeroInfoSkillBar") HeroInfoSkillBar : public Component {
public:
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> imgBeidong;
    Ref<StaticSkillVo> skillVo;
    bool bl2 = false;  // built from a text, whose description is shown as it stands

    /// With its values at level 1. None leaves what the line showed.
    void Create(Ref<StaticSkillVo> skill);
    /// From "icon|name|description|trigger type".
    void CreateInfo(std::string info);
    void Show();
};
