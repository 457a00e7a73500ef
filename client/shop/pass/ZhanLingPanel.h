#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class StaticChongZhiVo;
class ZhanLingVo;

/// The battle pass: its levels, the player's points and the time that is left of this round.
class PANEL(ZhanLingPanel, "UI/ZhanLingPanel/ZhanLingPanel") ZhanLingPanel : public BasePanel {
public:
    static constexpr int PassProduct = 102;
    /// The kind of the table's rows that are levels; all others are tasks.
    static constexpr int LevelRow = 21;

    CHILD Ref<Node> btnBuy;
    CHILD Ref<Node> btnYiGouMai;
    CHILD Ref<Node> btnProgress;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Label> txtTime;
    CHILD_OR_NONE Ref<Label> txtPrice;
    CHILD Ref<EndlessScrollView> scrollView;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD_OR_NONE Ref<Node> topPoint;
    Ref<StaticChongZhiVo> staticChongZhiVo;
    int64_t endTick = 0;
    Ref<List<std::string>> txt_units = NewList();  // day, hour, minute

    /// The server's entry of a table row; one without progress when it sent none.
    static Ref<ZhanLingVo> EntryOf(int id);

    /// Notes whether the round still runs. That holds while the panel is open.
    void GetTime();
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void OnFrame() override;

private:
    int64_t shownMinutes = -1;
};
