#pragma once

#include "client/pve/dungeon/DungeonPanel.h"

/// The six daily dungeons; today's comes first.
class PANEL(EverydayFuBenPanel, "UI/FuBenPanel/EverydayFuBenPanel/EverydayFuBenPanel") EverydayFuBenPanel
    : public DungeonPanel {
public:
    static constexpr int KindCount = 6;

    void SuperAwake() override;
    void ShowView(Value);
    void UpdatePt(Value);
    void OnBarClick(Value kind);
    /// Sweeps all that are open today.
    void ClickBtn(Ref<Node> clicked);
    void OnSaoDangConfirm(Value);

private:
    void OnNewDay(Value);

    int listedDay = 0;
};
