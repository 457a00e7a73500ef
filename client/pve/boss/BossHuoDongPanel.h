#pragma once

#include "client/pve/boss/EventBossPanel.h"

class BossHuoDongModel;

/// The boss of an event: it can be attacked until it is beaten or its time is up.
class PANEL(BossHuoDongPanel, "UI/BossBattle/BossHuoDongPanel") BossHuoDongPanel : public EventBossPanel {
public:
    PROPERTY Ref<BossHuoDongModel> bossModel();

    void SuperAwake() override;
    void OnFrame() override;
    void Show(Value message);
    void ClickBtn(Ref<Node> clicked);

protected:
    Ref<BossMeData> Attacks() override;
    void Request(int operate) override;

private:
    void FillFirst();
    void Attack();
};
