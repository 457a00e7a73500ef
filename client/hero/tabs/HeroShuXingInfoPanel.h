/*
 * The panel's controls fall into three groups: the hero's identity at the top, the labels that
 * receive the numbers, and the nodes that take taps. The five basic attributes are tapped on their
 * value labels, the others on a separate sprite or button. Create must come before anything is
 * visible, as it supplies the two records that the drawing methods share.
 */
#pragma once

#include "client/ui/BasePanel.h"

class HeroShuXingDescPanel;
class HeroVo;
class StaticHeroVo;
class WidgetAlign;

/// All attributes of a hero; a tap on one explains it.
class PANEL(HeroShuXingInfoPanel, "UI/HeroPanel/New/HeroShuXingInfoPanel") HeroShuXingInfoPanel : public BasePanel {
public:
    CHILD Ref<Image> TexHeroIcon;
    CHILD Ref<Label> LabHeroName;
    CHILD Ref<Widget> nameContainer;
    CHILD Ref<Sprite> SprColor;
    CHILD Ref<Sprite> SprColorBg;
    CHILD Ref<Sprite> SprJueXing;
    CHILD Ref<Node> HeroDescContainer;
    CHILD Ref<Label> LabZhiYeDingWei;
    CHILD Ref<Label> LabZhongZu;
    CHILD Ref<Label> LabZhanDouZhiZe;
    CHILD Ref<Node> groupYangCheng;
    CHILD Ref<Label> LabJie;
    CHILDREN(6) RefList<Sprite> starLst = NewList();
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtExp;

    CHILD Ref<Node> AttributeContainer;
    CHILD Ref<Label> LabShiFaLv;
    CHILD Ref<Label> LabKangBaoLv;
    CHILD Ref<Label> LabBaoJiLv;
    // Each of these centres the row of one rate again after its number changes.
    CHILD Ref<WidgetAlign> alignShiFa;
    CHILD Ref<WidgetAlign> alignKangBao;
    CHILD Ref<WidgetAlign> alignBaoJi;
    CHILD Ref<Label> LabLife;
    CHILD Ref<Label> LabSpeed;
    CHILD Ref<Label> LabPhysicAttack;
    CHILD Ref<Label> LabMagicAttack;
    CHILD Ref<Label> LabPhysicDefense;
    CHILD Ref<Label> LabMagicDefense;
    CHILD Ref<Label> LabTiZhi;
    CHILD Ref<Label> LabMingJie;
    CHILD Ref<Label> LabLiLiang;
    CHILD Ref<Label> LabZhiLi;
    CHILD Ref<Label> LabRenXing;
    CHILD Ref<Node> btnShiFaLv;
    CHILD Ref<Node> btnKangBaoLv;
    CHILD Ref<Node> btnBaoJiLv;
    CHILD Ref<Node> SprLife;
    CHILD Ref<Node> SprSpeed;
    CHILD Ref<Node> SprPhysicAttack;
    CHILD Ref<Node> SprMagicAttack;
    CHILD Ref<Node> SprPhysicDefense;
    CHILD Ref<Node> SprMagicDefense;

    // Empty until Create, and replaced by the current record on each refresh.
    Ref<HeroVo> nowHero;
    // Read only while Create draws the fixed part; a refresh does not touch it.
    Ref<StaticHeroVo> staticHero;
    // Set by the first tap that opens the bubble, and tells Remove whether there is one to close.
    Ref<HeroShuXingDescPanel> heroShuXingDescPanel;

    void Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void Remove() override;

private:
    void ShowStatic();
    void ShowMainRole();
    void ShowCompanion();
    void ShowJueXing();
    void ShowView(Value);
    /// In the order of the description types.
    RefList<Node> TapTargets();
};
