#pragma once

#include "client/ui/BasePanel.h"

class BattleHero;
class BattleModel;

/// The result of one battle of a series in the plane war.
// TODO: show the winner, and close the battle screen.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanTiaoZhanPanel/WeiMianZhanProcessResultPanel")
    WeiMianZhanProcessResultPanel : public BasePanel {
public:
    void ShowInfo(RefList<BattleHero> heros);
    void Create(Ref<BattleModel> battle, int round);
};
