#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class HeroVo;
class MainRoleSkill;
class SelectGroup;
class SkillVo;

/// The main character's skills, on four pages, and the five slots with which they are taken into battle.
class PANEL(MainRoleSkillPanel, "UI/SkillPanel/MainRoleSkillPanel") MainRoleSkillPanel : public BasePanel {
public:
    CHILD Ref<MainRoleSkill> zhudong1;
    CHILD Ref<MainRoleSkill> zhudong2;
    CHILD Ref<MainRoleSkill> zhudong3;
    CHILD Ref<MainRoleSkill> beidong1;
    CHILD Ref<MainRoleSkill> beidong2;
    CHILD Ref<Label> txtAttackRate;
    CHILD Ref<Label> txtDefenceRate;
    CHILD Ref<SelectGroup> selectGroup;
    CHILDREN(4) RefList<Node> pts = NewList();
    CHILD Ref<Node> yijianPt;
    CHILD Ref<Node> btnYiJian;
    CHILD Ref<Node> objEmpty;
    CHILD Ref<EndlessScrollView> myScroller;
    Ref<HeroVo> hero;
    int nowType = 1;
    bool ifScroll = false;                  // the page is changing
    Ref<List<bool>> blShengJi = NewList();  // for each slot, the active ones first: its skill can rise

    void SuperAwake() override;
    void Create(Ref<HeroVo> hero);
    void ChangePage(int index);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
    void OnConfirmYiJian(Value);

private:
    RefList<MainRoleSkill> Slots();
    void ShowSlots();
    void ShowDots();
    void ShowPageDot(Ref<SkillVo> skill);
    void ShowList();
};
