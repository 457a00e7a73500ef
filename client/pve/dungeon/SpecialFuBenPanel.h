#pragma once

#include "client/pve/dungeon/DungeonPanel.h"

/// The three special dungeons, in the order in which they unlock.
class PANEL(SpecialFuBenPanel, "UI/FuBenPanel/SpecialFuBenPanel/SpecialFuBenPanel") SpecialFuBenPanel
    : public DungeonPanel {
public:
    void SuperAwake() override;
    void ShowView(Value);
    void UpdatePt(Value);
    void OnBarClick(Value kind);
    /// Sweeps all.
    void ClickBtn(Ref<Node> clicked);
    void OnSaoDangConfirm(Value);
};
