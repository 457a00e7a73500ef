#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class EndlessScrollView;
class StaticShenQiVo;

/// What the two panels that activate an artifact have in common: the tasks, and the buttons that start and end them.
class ArtifactTasks : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Sprite> btnJiHuo;
    CHILD Ref<Node> btnFangQi;
    CHILD Ref<Node> btnLiJiWanCheng;
    CHILD Ref<Sprite> btnStart;
    CHILD Ref<Label> txtJiHuo;
    CHILD Ref<Label> txtItemNum;
    CHILD Ref<Label> txtShenQiSuiPian;
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Image> imgSkill;
    int heroTemplatedId = 0;
    Ref<StaticShenQiVo> staticVo;
    bool finish = false;
    int itemNum = 0;  // scrolls of completion

    void OnStart() override;
    virtual void Show(Value data);
    void ShowRoleInfo(Value data);
    virtual void BtnClick(Ref<Node> clicked);
    /// Gives the tasks up.
    void OK(Value data);
    /// Gives way to the artifact's view, once it is activated.
    void OnShenQiJiHuo(Value data);

protected:
    /// Whether the request went out.
    bool Activate();

private:
    void CountScrolls(Value data);
    void AskToStart();
    void AskToFinish();
    void FinishNow(Value data);

    OpenRequest request;
};
