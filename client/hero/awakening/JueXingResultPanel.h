#pragma once

#include "client/ui/BasePanel.h"

class SpineHeroView;
class StaticHeroVo;
class StaticJueXingVo;

/// What an awakening gave: the look, the skill and the attributes. The awakening panel closes with it.
class PANEL(JueXingResultPanel, "UI/JueXingPanel/JueXingResultPanel") JueXingResultPanel : public BasePanel {
public:
    CHILD Ref<Node> tsHero;
    CHILD Ref<Label> txtName;
    CHILD Ref<Image> imgSkill;
    CHILD Ref<Label> txtSkillName;
    CHILD Ref<Label> txtSkillDesc;
    CHILD Ref<Label> txtSkillType;
    // Strength, wisdom, agility, toughness, stamina, critical resistance and critical rate.
    CHILDREN(7) RefList<Label> txtValues = NewList();
    CHILDREN(7) RefList<Label> txtGains = NewList();
    CHILD Ref<Node> btnOK;

    int templateId = 0;
    int index = 0;  // of the player's copy
    Ref<StaticJueXingVo> staticJueXingVo;
    Ref<StaticHeroVo> staticHeroVo;
    Ref<SpineHeroView> heroView;

    void Create(int templateId, int index);
    void Show(Value message);

    void SuperAwake() override;
    void Remove() override;

private:
    void ShowAttributes();
};
