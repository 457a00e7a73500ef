#pragma once

#include "client/arena/wars/DuelResultPanel.h"

class BattleModel;

/// The result of one of the three battles of a fight in the plane war.
class PANEL(WeiMianZhanProcessResultPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanTiaoZhanPanel/WeiMianZhanProcessResultPanel") WeiMianZhanProcessResultPanel
    : public DuelResultPanel {
public:
    CHILD Ref<Label> txtRound;
    int round = 0;

    void Create(Ref<BattleModel> battle, int round);
    void ShowView();
};
