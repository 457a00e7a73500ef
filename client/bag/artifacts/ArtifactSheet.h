#pragma once

#include "client/ui/BasePanel.h"

class ShenQiLevelUpCell;
class ShenQiVo;
class StaticShenQiCostExpVo;
class StaticShenQiVo;
class StaticSkillVo;

/// What the view of a hero's artifact and that of the main character's have in common.
class ArtifactSheet : public BasePanel {
public:
    CHILD Ref<Label> txtJiBan;
    CHILD Ref<Label> txtShenQiSUiPian;
    CHILD Ref<Image> imgSkill;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Sprite> imgProgress;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<ShenQiLevelUpCell> shenqicell0;
    CHILD Ref<ShenQiLevelUpCell> shenqicell1;
    CHILD Ref<ShenQiLevelUpCell> shenqicell2;
    CHILD Ref<ShenQiLevelUpCell> shenqicell3;
    CHILD Ref<Label> txtTitle;
    RefList<Sprite> imgAdds = NewList();  // the set bonuses; the template names them
    Ref<ShenQiVo> shenQiVo;
    Ref<StaticShenQiVo> staticShenQiVo;
    Ref<StaticShenQiCostExpVo> staticShenQiCostExpVo;
    Ref<StaticSkillVo> staticSkillVo;

protected:
    /// False when there is no such artifact; then only the player's means are shown.
    bool Draw(Ref<ShenQiVo> artifact);
    /// Explains the set bonus, when that is what was clicked.
    void OpenBonus(Ref<Node> clicked);
};
