#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class EndlessScrollView;
class SelectGroup;
class WeiMianZhanMingRenTangListVo;

/// The hall of fame: the finalists of one past war at a time, by faction.
class PANEL(WeiMianZhanMingRenTangPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanMingRenTangPanel/WeiMianZhanMingRenTangPanel") WeiMianZhanMingRenTangPanel
    : public BasePanel {
public:
    LIVES_WITH(Scene) static bool nowSelTianQi;  // the first tab is chosen

    CHILD Ref<EndlessScrollView> scrollView;
    CHILD Ref<Node> btnNext;
    CHILD Ref<Node> btnBefore;
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Node> btnOpenSel;
    CHILD Ref<EndlessScrollView> scrollViewHistory;
    CHILD Ref<Node> groupList;  // the drop-down list of wars
    CHILD Ref<SelectGroup> selectGroup;
    Ref<WeiMianZhanMingRenTangListVo> nowSelect;  // the unfolded match
    int nowMingRenTangJie = 0;                    // the war that was asked for last

    void ChangePage(int index);
    void ShowView(Value);
    void ShowHistoryListView(Value);
    void BtnClick(Ref<Node> clicked);
    /// Unfolds a match; none folds all.
    void ChangeSelect(Value match);
    void ChangeJieSelect(Value war);

    void OnStart() override;

private:
    void ShowWarList(bool open);
    void AskFor(int war);
    /// Also after a new link, which has emptied the records.
    void AskForAll(Value);
    void StopWaiting(Value);

    OpenRequest asking;
    int unfoldedIn = 0;  // the war of `nowSelect`
};
