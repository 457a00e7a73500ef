#pragma once

#include "client/ui/BasePanel.h"

class BattleModel;

/// What the results of battles between two players share: the winner's name and the way to the statistics of both
/// sides. It takes the battle screen with it, which has no way out of its own.
class BattleOutcomePanel : public BasePanel {
public:
    CHILD Ref<Label> message;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnOK;
    Ref<BattleModel> battleModel;

    void ShowOutcome(Ref<BattleModel> battle);

    void SuperAwake() override;
    void Remove() override;

protected:
    void ShowStatistics(Ref<Node>);
};
