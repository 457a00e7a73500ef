#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class SpineHeroView;
class StaticJueXingVo;
class StaticShenQiTaskVo;

/// The awakening of one hero template: begin its task, finish it, awaken. One such task runs at a time.
class PANEL(JueXingPanel, "UI/JueXingPanel/JueXingPanel") JueXingPanel : public BasePanel {
public:
    CHILD Ref<Image> bgTexture;
    CHILD Ref<Node> tsSkin;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtSkillName;
    CHILD Ref<Label> txtSkillDesc;
    CHILD Ref<Label> txtSkillType;
    CHILD Ref<Label> txtTask;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Sprite> imgProgress;
    CHILD Ref<Label> txtItemNum;
    CHILD Ref<Node> btnStart;
    CHILD Ref<Node> btnGo;
    CHILD Ref<Node> btnFangQi;
    CHILD Ref<Node> btnLiJiWanCheng;
    CHILD Ref<Node> btnJueXing;
    CHILD Ref<Node> renwuzhong;

    int templateId = 0;
    int index = 0;  // of the player's copy
    Ref<StaticJueXingVo> staticJueXingVo;
    Ref<StaticShenQiTaskVo> staticTaskVo;
    Ref<SpineHeroView> heroView;
    int itemNum = 0;  // items that finish the task

    void Create(int templateId, int index);
    void Show(Value message);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void ShowLook();
    void ShowTask();
    void StartTask();
    void OfferFinishingItem();
    void SendOperation(Value operation);

    OpenRequest start;
};
