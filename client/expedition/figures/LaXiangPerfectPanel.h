#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class EndlessScrollView;
class LaXiangItemVo;

/// The hall's second page: figure items are fed to the player's own figure. The pick lives in `LaXiangModel`.
class PANEL(LaXiangPerfectPanel, "UI/LaXiangGuanPanel/LaXiangPerfect/LaXiangPerfectPanel") LaXiangPerfectPanel
    : public BasePanel {
public:
    CHILD Ref<Node> HeroSkill;  // where the figure stands
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Sprite> progressPre;
    CHILD Ref<Sprite> progress;  // only scripts show it
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Label> txtAddLevel;
    CHILD Ref<Label> txtNeedJiBan;
    int tempAddlevel = 0;  // what the pick would bring
    CHILD Ref<Label> txtHp;
    CHILD Ref<Label> txtAttack;
    CHILD Ref<Label> txtSkillLevel;
    CHILD Ref<Label> txtDefence;
    CHILD Ref<Label> txtSkillDefence;
    CHILD Ref<Label> txtSpeed;
    CHILD Ref<Node> btnXianJi;
    CHILD Ref<Node> btnYiJian;
    CHILD Ref<Node> btnYiJianQuXiao;
    Ref<Node> bntCloseLaXiang;
    CHILD Ref<EndlessScrollView> itemScroller;
    bool ifScroll = false;  // the list keeps its place when it is filled anew
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD Ref<Sprite> di01;
    CHILD Ref<Sprite> di02;

    void ShowView(Value);
    void UpdateDataGroup(Value);
    /// Previews the pick and notes in the model whether it is allowed.
    void ShowViewHope();
    /// Picks as much as the bond points and the player's level allow.
    void YiJianXuanQu();
    void ClickBtn(Ref<Node> clicked);

    void OnStart() override;
    void ClosePanel() override;
    void Remove() override;

private:
    void ShowAttributes(std::string entries);
    void Feed();
    void ClearPick();
    /// The model has forgotten the pick with the link.
    void PickAgain(Value);
    void Redraw(Value);

    OpenRequest feeding;
    RefList<LaXiangItemVo> pick = NewList();
};
