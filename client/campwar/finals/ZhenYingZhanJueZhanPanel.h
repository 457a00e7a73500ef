#pragma once

#include "client/arena/wars/FightSeries.h"
#include "client/ui/BasePanel.h"

class SelectGroup;
class SelfScrollView;
class ZhenYingBiWuVo;

/// The matches of the finals, an evening on each tab. It asks for the result of a match that is fought while it is
/// open, and plays the replays.
class PANEL(ZhenYingZhanJueZhanPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanJueZhanPanel/ZhenYingZhanJueZhanPanel") ZhenYingZhanJueZhanPanel
    : public BasePanel {
public:
    CHILD Ref<Node> btnLog;
    CHILD Ref<Node> yazhuPoint;
    CHILD Ref<Label> txtZhenYing1;
    CHILD Ref<Label> txtZhenYing2;
    CHILD Ref<Label> txtShiLi1;
    CHILD Ref<Label> txtShiLi2;
    CHILD Ref<Label> txtJiFen1;
    CHILD Ref<Label> txtJiFen2;
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<SelfScrollView> scrollView;
    CHILD Ref<Node> objEmpty;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD_OR_NONE Ref<Node> topPoint;
    FightSeries series;     // the fight that is replayed
    int nowIndex = 1;       // the evening that is shown
    bool ifScroll = false;  // the tab is changing, so the list starts at its top
    Ref<MyDictionary<int, int64_t>> biwuVos = New<MyDictionary<int, int64_t>>();  // when to ask for which result
    Ref<List<int>> nowBiWuVos = NewList();                                        // the matches due in this frame

    void ShowBiWu(Value);
    void ShowEmail(Value);
    void ShowBattle(Value);
    void AddBattlePlayIndex(Value closed);
    void OnChangeDay(int index);
    void BtnClick(Ref<Node> btn);
    static int SortBiWu(Ref<ZhenYingBiWuVo> a, Ref<ZhenYingBiWuVo> b);

    void OnStart() override;
    void OnFrame() override;
};
