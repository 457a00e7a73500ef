#pragma once

#include "client/ui/BasePanel.h"

class BattleModel;
class BattlePanel;
class BossHpBar;
class ZhenYingZhanDanMuView;

/// The screen of every battle that is not fought on the stage map: a stage with its title, skip and speed. The result
/// that follows closes it.
class PANEL(BattlePanel2, "UI/BattlePanel/BattlePanel2") BattlePanel2 : public BasePanel {
public:
    CHILD Ref<BattlePanel> battlePanel;
    CHILD Ref<Label> imgMap;  // the title
    CHILD Ref<Image> imgBg;
    CHILD Ref<Label> txtRound;  // which battle of a series
    CHILD Ref<Node> groupRound;
    CHILD Ref<Node> imgZhanDouZhong;
    CHILD Ref<Node> btnSkip;
    CHILD Ref<Node> btnLianXuTiaoZhanCancel;
    CHILD Ref<Label> numLianXu;
    CHILD Ref<Label> txtBattleSpeed;
    CHILD Ref<Node> groupBuff;
    CHILD Ref<Label> txtBuff1;
    CHILD Ref<Node> groupKatuBuff;
    CHILD Ref<BossHpBar> bossHp;
    CHILD Ref<Label> txtBossName;
    CHILD Ref<ZhenYingZhanDanMuView> danMuView;  // the camp war's comments
    int type = -1;
    int maxSpeed = 1;
    bool ifCreateHp = false;

    /// May be called again for the next battle.
    void Create(Ref<BattleModel> battle);
    void ShowZhenYingZhanRound(int index);
    void ShowView();
    /// Gets "type|round".
    void ShowRound(Value round);
    void ShowSkip(Value);
    void CloseKaTu(Value);
    /// Gets "total|left".
    void ChangeHp(Value life);
    void BtnClick(Ref<Node> clicked);

    void SuperAwake() override;
    void OnStart() override;
    void Remove() override;

private:
    void ShowSpeed();
    void ShowTowerRun();
    void CancelTowerRun();
    void NextSpeed();
};
