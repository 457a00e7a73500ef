#pragma once

#include "client/ui/BasePanel.h"

class HeroShuXing;
class SpineHeroView;
class StaticEnemyVo;
class StaticHeroVo;

/// A hero of the enemy table: figure, attributes and skills.
class PANEL(HeroDetailsPanel, "UI/MoNiZhanPanel/HeroDetailsPanel") HeroDetailsPanel : public BasePanel {
public:
    CHILD Ref<Node> sheet;
    CHILD Ref<Widget> ground;
    CHILD Ref<HeroShuXing> heroShuXing;
    // Four blocks, stacked from the place of the first; a hidden one takes no room.
    CHILD Ref<Widget> shuxingContainer;
    CHILD Ref<Widget> skillContainer;
    CHILD Ref<Widget> skillShenQiContainer;   // of the artifact
    CHILD Ref<Widget> skillJueXingContainer;  // of the awakening
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Image> skillShenQiIcon;
    CHILD Ref<Image> skillJueXingIcon;
    CHILD Ref<Label> txtSkillName;
    CHILD Ref<Label> txtSkillShenQiName;
    CHILD Ref<Label> txtSkillJueXingName;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtDescShenQi;
    CHILD Ref<Label> txtDescJueXing;
    CHILD Ref<Node> btnZhuanJi;
    Ref<StaticEnemyVo> staticEnemyVo;
    Ref<StaticHeroVo> staticHeroVo;
    Ref<SpineHeroView> heroView;
    CHILD_OR_NONE Ref<Widget> heroEftWidget;
    CHILD Ref<Node> heroViewParent;
    CHILDREN(6) RefList<Node> xx = NewList();
    CHILD Ref<Label> txtJie;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtName;
    CHILD Ref<Sprite> imgColor;
    CHILD_OR_NONE Ref<Sprite> imgType;
    CHILD Ref<Node> heroEftParent;
    bool showShuXing = false;

    /// That of the awakening; 0 for an enemy who is not awakened.
    static int SkinOf(Ref<StaticEnemyVo> enemy);

    void SuperAwake() override;
    /// Without `showShuXing` the attributes are left out.
    void Create(Ref<StaticEnemyVo> hero, bool showShuXing);
    void Show() override;
    void BtnClick(Ref<Node> clicked);

private:
    void ShowHero();
    void ShowSkills();
    void StackBlocks();
    /// The window ends below the last block, at this height, and stands in the middle of the screen.
    void FitWindow(float bottom);
};
