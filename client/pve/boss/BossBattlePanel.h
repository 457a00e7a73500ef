#pragma once

#include "client/core/OpenRequest.h"
#include "client/pve/boss/BossPanel.h"

class BossModel;
class StaticHeroVo;

/// The world boss: one for the whole server, with a rest between attacks.
class PANEL(BossBattlePanel, "UI/BossBattle/BossBattlePanel") BossBattlePanel : public BossPanel {
public:
    CHILD Ref<Sprite> imgMask;  // what is left of the rest
    Ref<StaticHeroVo> staticHeroVo;
    bool ifUpdateMask = false;

    PROPERTY Ref<BossModel> bossModel();

    void SuperAwake() override;
    void OnFrame() override;
    void Show(Value message);
    void ClickBtn(Ref<Node> clicked);

protected:
    Ref<BossMeData> Attacks() override;
    void Request(int operate) override;

private:
    void FillFirst();
    void ShowRest();
    void Attack();
    void AllowAttack(Value);

    OpenRequest attacking;
};
