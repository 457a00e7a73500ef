#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class EndlessScrollView;
class EveryDayTaskVo;
class EverydayTaskBox;

/// The tasks tab of the daily hub: the day's tasks, and the chests that their activity points open.
class EverydayTaskPanel : public ListeningComponent {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILDREN(4) RefList<EverydayTaskBox> box = NewList();
    CHILD Ref<Sprite> progress;
    CHILD_OR_NONE Ref<Node> objEmpty;

    void OnStart() override;
    void OnDestroy() override;
    void ShowView(Value message);
    /// Complete tasks first, by their ids; the others keep the server's order.
    int SortTask(Ref<EveryDayTaskVo> a, Ref<EveryDayTaskVo> b);

private:
    void ShowChests();
    void ShowTasks();
};
