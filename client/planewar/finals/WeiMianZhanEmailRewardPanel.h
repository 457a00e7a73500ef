/*
 * Declares a reward popup whose opener passes only the text, because the rewards themselves are
 * read from shared data when the panel starts.
 */
#pragma once

#include "client/ui/BasePanel.h"

class BattleResultBar;

/// What a mail of the plane war gave.
class PANEL(WeiMianZhanEmailRewardPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanJueZhanPanel/WeiMianZhanEmailRewardPanel") WeiMianZhanEmailRewardPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<BattleResultBar> battleResultBar;

    void Create(std::string desc);

    void SuperAwake() override;
    void OnStart() override;
};
