#pragma once

#include "client/ui/BasePanel.h"

class BaseSkillEffect;
class Figure;
class SelfRenderQueueSorter;

/// An effect that follows a bone.
class Efts : public Object {
public:
    std::string obj;  // the path of its template
    bool front = false;
    std::string bone;
};

/// For artists: tries a figure with its bone effects and its two attacks. The template says what is tried.
class PANEL(TestSkeletonEffectPanel, "UI/TestPanel/TestSkeletonEffectPanel") TestSkeletonEffectPanel
    : public BasePanel {
public:
    // Paths of templates.
    std::string heroObj;
    std::string eftAttack01Obj;
    std::string eftAttack02Obj;
    std::string heroEfts;  // as in the hero table; `eftObjs` is read from it
    RefList<Efts> eftObjs = NewList();
    CHILD Ref<SelfRenderQueueSorter> sorter;
    CHILD Ref<Node> btnInitIdle;
    CHILD Ref<Node> btnPlayAttack01;
    CHILD Ref<Node> btnPlayAttack02;
    CHILD Ref<Node> btnCopyEftString;
    CHILD Ref<Node> heroTrans;
    CHILDREN(3) RefList<Node> endTranses = NewList();
    CHILD Ref<Node> tsFullFront;
    CHILD Ref<Node> tsFullBack;
    Ref<Figure> anim;
    Ref<BaseSkillEffect> skillEft;
    Ref<List<std::string>> eftBonesList = NewList();
    RefList<SelfRenderQueueSorter> eftSorterList = NewList();

    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void OnLateFrame() override;

private:
    void LoadFigure();
    void Attach(Ref<Efts> effect);
    void PlayAttack(std::string animation, std::string effectPath);
    void HitTargets();
    void RemoveTargets();
    void CopyEffects();

    RefList<Figure> targets = NewList();
};
