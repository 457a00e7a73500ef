#pragma once

#include "client/arena/wars/FightSeries.h"
#include "client/ui/BasePanel.h"

class SelectGroup;
class SelfScrollView;
class WeiMianZhanBiWuVo;

/// The 32 matches of the finals, one evening at a time: this war's with their bets, or the last war's.
class PANEL(WeiMianZhanJueZhanPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanJueZhanPanel/WeiMianZhanJueZhanPanel") WeiMianZhanJueZhanPanel
    : public BasePanel {
public:
    static constexpr int LastWar = 0;
    static constexpr int ThisWar = 1;

    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnLog;
    CHILD Ref<Node> yazhuPoint;
    CHILD Ref<Label> txtJiFen1;
    CHILD Ref<Label> txtJiFen2;
    CHILD Ref<SelectGroup> selectGroup;  // the evenings
    CHILD Ref<SelfScrollView> scrollView;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD_OR_NONE Ref<Node> topPoint;
    FightSeries series;     // the fight that is replayed
    int nowIndex = 1;       // the evening
    bool ifScroll = false;  // the list starts at its top again
    // For each match that awaits its result: when to ask for it next.
    Ref<MyDictionary<int, int64_t>> biwuVos = New<MyDictionary<int, int64_t>>();
    Ref<List<int>> nowBiWuVos = NewList();  // those that are due in this frame
    bool ifNow = true;
    RefList<WeiMianZhanBiWuVo> modelVos = NewList();

    void Create(int ifNow);
    void ShowNow(Value);
    void ShowLog(Value);
    void ShowBiWu();
    void OnChangeDay(int index);
    void ShowEmail(Value);
    void BtnClick(Ref<Node> clicked);
    void ShowBattle(Value);
    void AddBattlePlayIndex(Value closed);

    void OnStart() override;
    void OnFrame() override;

private:
    void StartThisWar();
    /// Also after a new link, which has emptied the records.
    void AskForLastWar(Value);
    void ShowScores();
};
