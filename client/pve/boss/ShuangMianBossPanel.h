#pragma once

#include "client/pve/boss/EventBossPanel.h"

class ShuangMianBossHuoDongModel;

/// The event boss that shows one face for three days and then the other. Its life never runs out.
class PANEL(ShuangMianBossPanel, "UI/BossBattle/ShuangMianBossPanel/ShuangMianBossPanel") ShuangMianBossPanel
    : public EventBossPanel {
public:
    static constexpr int DaysPerFace = 3;

    CHILD Ref<Node> btnYuLan;
    CHILD Ref<Tween> groupYuLan;  // the preview of the prizes
    CHILD Ref<Node> imgStateMoMian;
    CHILD Ref<Node> imgStateWuMian;
    CHILD Ref<Label> txtBattleTime;
    bool ifSendRankPkt = false;

    PROPERTY Ref<ShuangMianBossHuoDongModel> bossModel();

    void SuperAwake() override;
    void OnFrame() override;
    void Show(Value message);
    void ClickBtn(Ref<Node> clicked);
    /// With the kind of a reminder that the player confirmed, or an empty text.
    void Attack(Value kind);

protected:
    Ref<BossMeData> Attacks() override;
    void Request(int operate) override;

private:
    void Fill();
    void ShowFace();
    void ShowPreview();
    void RemindOrAttack();
    std::string ReminderKey(std::string kind);

    int shownBoss = 0;  // he turns his other face in the night after the third day
    OpenRequest turning;
};
