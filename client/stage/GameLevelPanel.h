#pragma once

#include "client/core/Listening.h"

/// The stage screen: the page of the main screen on which the formation advances by itself.
// TODO: the map, the boss button, the income, the next target and the replay of stage battles.
class GameLevelPanel : public Component {
public:
    static Ref<GameLevelPanel> instance;
    Ref<Label> numLianXu;
    bool ifLianXu = false;
    bool inBossOrFuBenBattle = false;
    bool firstTitle = true;  // no stage message came yet

    void AttackClick();
    void LianXuTiaoZhan();
    void LianXuTiaoZhanCancel();

    /// Takes over the stage that was reached, which opens its features. After a win that waits for the replay's end.
    void ShowTitle(Value);
    void UpdateRoleInfo(Value);

    void OnStart() override;
    void OnDestroy() override;

private:
    Listening listening;
};
