/*
 * Keeps the template id given to Create, together with the table row and the finish flag that
 * ShowView derives from it and the click handlers test.
 */
#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class StaticZhuanSheng6Vo;

/// The tasks that lead to a hero's mastery. Only one template's run at a time.
class PANEL(HeroSkillZhuanJingTaskPanel, "UI/SkillPanel/HeroSkillZhuanJingTaskPanel") HeroSkillZhuanJingTaskPanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scrollView;
    CHILD Ref<Label> txtJiBan;
    CHILD Ref<Node> btnRule;
    CHILD Ref<Node> btnStart;
    CHILD Ref<Node> btnJiHuo;
    CHILD Ref<Node> btnFangQi;
    int heroTemplatedId = -1;
    // Null when the table lacks the template; only the rules button works then.
    Ref<StaticZhuanSheng6Vo> staticZhuanSheng6Vo;
    // True only while this template's own tasks run and none is incomplete.
    bool finish = false;

    void SuperAwake() override;
    void Create(int templateId);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

private:
    void AskStart();
    void AskActivate();
    void Request(Value operation);
    void Activate(Value);
};
