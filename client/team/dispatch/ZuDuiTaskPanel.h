#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class EndlessScrollView;
class StaticZuDuiBossVo;
class ZuDuiTaskTaskTempData;
class ZuDuiTaskVo;

/// The day's tasks below the boss whom they wear down. It closes when he falls.
class PANEL(ZuDuiTaskPanel, "UI/ZuDuiZhanPanel/ZuDuiTaskPanel") ZuDuiTaskPanel : public BasePanel {
public:
    CHILD Ref<Node> tsHero;
    CHILD Ref<Label> txtMapName;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Sprite> imgProgress;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtTeamDamage;  // the player's own
    CHILD Ref<EndlessScrollView> scrollView;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD Ref<Node> btnXuanZe;   // plans all tasks
    CHILD Ref<Node> btnPaiQian;  // sends what is planned
    CHILD Ref<Node> btnLingQu;   // claims what has ended
    CHILD Ref<Node> redPoint;
    Ref<StaticZuDuiBossVo> bossVo;
    // When the panel started.
    int lastMapId = 0;
    int lastHp = 0;

    void OnStart() override;
    void Remove() override;
    void ShowView(Value);
    void BtnClick(Ref<Node> clicked);
    /// Ended tasks first, running ones last.
    static int SortTask(Ref<ZuDuiTaskVo> a, Ref<ZuDuiTaskVo> b);

private:
    void ShowTasks();
    void ShowBoss();
    void ShowOwnDamage(Value);
    void PlanAll();
    void DispatchAll();
    void ClaimAll();

    Ref<ZuDuiTaskTaskTempData> plan;
    OpenRequests claiming;
};
