/*
 * Holds one hero at a time, with the widgets that show it and the table rows of its skills. The
 * owner hands over the hero through Create and switches the small marker nodes through the Update
 * methods. Replies from the server then refresh the hero in place, found by its index.
 */
#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class GuideTipPanel;
class HeroVo;
class SkillVo;
class StaticHeroVo;
class StaticSkillVo;

/// The hero panel's first tab: level, the main attributes and the skills.
class TEMPLATE("UI/HeroPanel/New/HeroPanelShuXingComponent") HeroPanelShuXingComponent : public ListeningComponent {
public:
    CHILD Ref<Node> groupSkill;
    CHILD Ref<Node> groupMain;
    CHILD Ref<Node> groupZhuanJing;
    // Matched by index with txtSkillLevels, the hero's skills and staticSkillVos.
    CHILDREN(5) RefList<Image> imgSkills = NewList();
    CHILDREN(5) RefList<Label> txtSkillLevels = NewList();
    CHILDREN(5) RefList<Sprite> imgZhuanJing = NewList();
    CHILD Ref<Sprite> imgJueXing;
    CHILD Ref<Node> btnShuXing;
    CHILD Ref<Node> btnSkill;
    CHILD Ref<Node> btnSkillShengJi;
    CHILD Ref<Node> btnTianfu;
    CHILD Ref<Node> btnMianSkill;
    CHILD Ref<Node> btnSkin;
    CHILD Ref<Node> btnZhuanJi;
    CHILD Ref<Node> btnLiHui;
    CHILD Ref<Label> txtShiFaLv;
    CHILD Ref<Label> txtShengMing;
    CHILD Ref<Label> txtNum1;
    CHILD Ref<Label> txtNum2;
    CHILD Ref<Label> txtNumDesc1;
    CHILD Ref<Label> txtNumDesc2;
    CHILD Ref<Label> txtDingWei;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtExp1;
    CHILD Ref<Label> txtExp2;
    CHILD Ref<Sprite> imgDingWei;
    CHILD Ref<Sprite> imgDingWei2;
    CHILD Ref<Sprite> imgSkillDi;
    CHILD Ref<Sprite> imgExpProgress;
    CHILD Ref<Node> jiNengMainPt;
    CHILD Ref<Node> jiNengHeroPt;
    CHILD Ref<Node> tianFuPt;
    // Checked for the main role and hidden for the others.
    CHILD Ref<GuideTipPanel> guideTip4;
    // Checked for the other heroes; while it shows, skills can't be raised all at once.
    CHILD Ref<GuideTipPanel> guideTip95;
    CHILD Ref<Widget> containerCenter;

    // The key by which ShowView fetches the current hero from the model.
    int nowHeroIndex = 0;
    Ref<HeroVo> nowHero;
    Ref<StaticHeroVo> staticHero;
    RefList<StaticSkillVo> staticSkillVos = NewList();  // by slot; none where the table lacks the skill

    // Must run before any other method here that reads the hero, and again for each change of
    // hero.
    void Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row);
    // Ignored unless the main role is shown.
    void UpdateTianFuPt(bool show);
    void UpdateJiNengMainPt(bool show);
    void UpdateJiNengHeroPt(bool show);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void ShowView(Value);
    void ShowFeatured(int place, Ref<Label> name, Ref<Label> amount);
    void ShowSkillLevels();
    void ShowZhuanJing(Value);
    void ShowJueXing(Value);
    void ShowTips();
    void ShowStatic();
    void ShowClass();
    void ShowSideButtons();
    void ShowSkillIcons();
    bool HasSkins();
    void OpenSkills();
    void RaiseAllSkills();
    bool CanRaise(Ref<SkillVo> skill, Ref<StaticSkillVo> row);

    // Open from a raise that sent something until the next ShowView, to stop a second batch.
    OpenRequest raise;
};
