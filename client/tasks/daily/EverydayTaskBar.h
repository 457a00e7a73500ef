#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class EveryDayTaskVo;
class StaticEveryDayTaskVo;

/// One daily task: it leads to where the task is done, and pays when it is.
class TEMPLATE("UI/RiChangPanel/EverydayTaskBar") EverydayTaskBar : public EndlessScrollerBar {
public:
    /// Only some platforms can share the game, and the others have no such task.
    static bool IsOffered(int taskId);

    CHILD Ref<DropItem> dropItem;
    CHILD Ref<Node> btnGo;
    CHILD Ref<Node> btnShare;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtTime;  // the progress
    CHILD_OR_NONE Ref<Label> txtNum;
    CHILD Ref<Sprite> imgProgress;
    Ref<EveryDayTaskVo> taskVo;
    Ref<StaticEveryDayTaskVo> staticVo;

    void OnStart() override;
    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;

private:
    void Claim();
    void Go();

    OpenRequest claiming;
};
