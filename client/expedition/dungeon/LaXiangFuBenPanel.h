#pragma once

#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

/// The figure dungeon: a bar for each kind, the attempts, and the sweep of today's record.
class PANEL(LaXiangFuBenPanel, "UI/LaXiangGuanPanel/LaXiangFuBenPanel") LaXiangFuBenPanel : public BasePanel {
public:
    LIVES_WITH(Run) static int NowType;  // the kind that is unfolded, or -1

    CHILD Ref<Node> groupBars;
    CHILD Ref<Label> txtAdd;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Node> btnjiahao;
    CHILD Ref<Node> btnSaoDang;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> groupInfo;

    void Show(Value);
    void BtnClick(Ref<Node> clicked);
    /// Today's bonus, whatever the kind.
    static std::string GetDesc(int kind);

    void OnStart() override;

private:
    void AskToSweep();
    void Sweep(Value);
    void Buy(Value count);
};

/// Marks the panel with the dungeon's rules; they stand in its template.
class LaXiangFuBenInfoPanel : public Component {};
