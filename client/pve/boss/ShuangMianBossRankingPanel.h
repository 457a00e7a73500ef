#pragma once

#include "client/pve/boss/DamageRankingPanel.h"

/// The rankings of the two-faced boss, a tab for each face. It opens on the face that is not being fought.
class PANEL(ShuangMianBossRankingPanel,
            "UI/BossBattle/ShuangMianBossPanel/ShuangMianBossRankingPanel") ShuangMianBossRankingPanel
    : public DamageRankingPanel {
public:
    // The tab that is chosen is hidden, and uncovers its lit look.
    CHILD Ref<Node> btnWuLi;
    CHILD Ref<Node> btnFaShu;

    void OnStart() override;
    /// Asks for `nowType`, whatever it is given.
    void ChangeRank(int type);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
};
