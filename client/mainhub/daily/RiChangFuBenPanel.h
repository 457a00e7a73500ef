#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

/// The challenges tab of the daily hub: a tile for each mode that can be played every day, with its lock, its dot and a
/// mark for "done today".
class RiChangFuBenPanel : public ListeningComponent {
public:
    /// Special dungeons, daily dungeons, world boss, arena and expedition; each is named as the panel that it opens.
    RefList<Node> fuBenBarTrans = NewList();
    RefList<Node> PtArr = NewList();
    RefList<Node> sprCompleteArr = NewList();

    /// Each time the tab is shown.
    void EnterPanel();
    void ShowView(Value);
    /// The lock of one tile.
    void SetOpenInfo(Ref<Node> tile);
    void btnOnClick(Ref<Node> tile);
    void UpdateSpecialFuBenPt(Value);
    void UpdateFuBenPt(Value);
    void UpdateWorldBossPt(Value);
    void UpdatePVPPanelPt(Value);
    void UpdateYuanZhengPanelPt(Value);

    void OnCreate() override;

private:
    void ShowState(int entry, bool waiting, bool done);
};
