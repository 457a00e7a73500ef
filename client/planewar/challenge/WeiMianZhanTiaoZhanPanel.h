#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class BattlePanel;
class HeroVo;
class WeiMianZhanBattleVo;
class WeiMianZhanRoleVo;
class WeiMianZhanTiaoZhanCellIcon;

/// A challenge of the selection. It shows the three pairings of teams, where the player may still move his heroes, and
/// then replays their three battles on a stage of its own. Each battle's result starts the next when it closes.
class PANEL(WeiMianZhanTiaoZhanPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanTiaoZhanPanel/WeiMianZhanTiaoZhanPanel") WeiMianZhanTiaoZhanPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Node> btnBefore;
    CHILD Ref<Node> btnNext;
    CHILD Ref<Node> btnStart;
    CHILD Ref<Node> btnTiaoZhen;  // to the order of the teams
    bool changePanelIsOpen = false;
    CHILDREN(6) RefList<WeiMianZhanTiaoZhanCellIcon> herosFirstLst = NewList();
    CHILDREN(6) RefList<WeiMianZhanTiaoZhanCellIcon> herosEnemyLst = NewList();
    Ref<HeroVo> currentHeroVo;
    CHILDREN(6) RefList<Node> group1 = NewList();  // where the player's figures stand
    CHILDREN(6) RefList<Node> group2 = NewList();
    CHILD Ref<Node> groupRound;
    CHILD Ref<Node> battleContainer;
    CHILD Ref<Node> herosGroup;
    CHILD Ref<Node> btnSkip;
    CHILD Ref<Node> labInfo;
    CHILD Ref<Node> btnSkipAll;
    CHILD Ref<Label> txtBattleSpeed;
    Ref<WeiMianZhanTiaoZhanCellIcon> currentCellIcon;
    int zhenRongIndex = 1;  // the pairing that is shown
    Ref<BattlePanel> battlePanel;
    int battleIndex = 1;
    Ref<WeiMianZhanRoleVo> weiMianZhanRoleVo;
    int scoreHighestToday = 0;  // against this opponent, before the challenge
    int index = -1;             // his place in `roles`
    bool isInChallenge = false;
    int maxSpeed = 1;

    /// Fills the slots of a pairing: the player's working team, and the opponent's, which cannot be moved.
    static void ShowPairing(int team, RefList<WeiMianZhanTiaoZhanCellIcon> own,
                            RefList<WeiMianZhanTiaoZhanCellIcon> enemy, Ref<WeiMianZhanRoleVo> opponent);

    void Create(Ref<WeiMianZhanRoleVo> vo);
    void UpdateBuZhen(Value);
    void ShowView(Value);
    void ShowZhenShangHero(int i, int heroId, RefList<Node> group);
    void BtnClick(Ref<Node> clicked);

    void IconClick(Value icon);
    void BuZhenMove(Value icon);
    void BuZhenShangZhen(Value hero);
    void OnCloseChangePanel(Value);
    void SendHeroData();
    /// The slots take no touches while the challenge runs.
    void BoxColliderEnable();

    void BattleData(Value);
    /// Gets "type|round".
    void ShowRound(Value round);
    void AddBattlePlayIndex(Value closed);

    void SuperAwake() override;
    void OnStart() override;
    void Remove() override;

private:
    void Browse(int step);
    void OpenOrder();
    void StartChallenge();
    void Lock(bool locked);
    void StopWaiting(Value);
    /// Plays the battle of `battleIndex`, or shows the score when there is none.
    void PlayOn();
    void OfferSkipping(bool offered);
    void SkipAll();
    void NextSpeed();

    Ref<WeiMianZhanBattleVo> fight;  // the one that is replayed
    OpenRequest challenging;
};
