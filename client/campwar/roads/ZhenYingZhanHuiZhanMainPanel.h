#pragma once

#include "client/campwar/ZhenYingZhanPanel.h"

/// The hub during the three days of fights on the roads: it leads to the map before the evening, then to the
/// battlefield.
class PANEL(ZhenYingZhanHuiZhanMainPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanHuiZhanMainPanel") ZhenYingZhanHuiZhanMainPanel
    : public ZhenYingZhanPanel {
public:
    CHILD Ref<Node> btnStart;
    CHILD Ref<Node> btnZhunBei;
    CHILD Ref<Node> zhunbeiPoint;
    CHILD Ref<Node> battlePoint;

    void OnStart() override;
    void OnFrame() override;
    void BtnClick(Ref<Node> btn) override;
    void ShowView(Value message) override;
    void ShowRank(Value) override;

private:
    /// Also after a new link, which has emptied the log that the battlefield shows.
    void AskForLog(Value);
};
