#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

#include <set>

class BattlePanel;
class BattleModel;
class BossBtnState;
class GameLevelMap;
class StaticGameLevelVo;
class StoryViewer;
class TargetReward;

/// The stage screen: the page of the main screen on which the formation advances by itself. It takes every battle log
/// off the queue: those of the stage map it replays in place, the others it hands to the battle HUD.
///
/// `BossSeries` counts a continuous challenge. This panel sends its first fight, the map each further one.
class TEMPLATE("UI/GameLevelPanel/GameLevelPanel") GameLevelPanel : public BasePanel {
public:
    static Ref<GameLevelPanel> instance;
    /// The newcomer's eight pieces of equipment, as rewards. Empty until the panel starts.
    LIVES_WITH(Scene) static Ref<List<std::string>> rewardFuBenDrop;

    CHILD Ref<GameLevelMap> map;
    CHILD Ref<ClipPanel> battlePanelTs;
    CHILD Ref<Node> groupRound;
    CHILD Ref<Node> notchfield;
    CHILD Ref<StoryViewer> storyViewer;
    CHILD Ref<BossBtnState> btnAttack;
    CHILD Ref<Label> numLianXu;
    CHILD Ref<Node> btnQuickBattle;
    CHILD Ref<Node> quickBattlePt;
    CHILD Ref<Node> btnChatMax;
    CHILD Ref<Node> btnTip;
    CHILD Ref<Label> txtGold;
    CHILD Ref<Label> txtExp;
    Ref<Tween> tweenGold;
    Ref<Tween> tweenExp;
    // The line that names the next feature.
    CHILD Ref<Node> groupGuide;
    CHILD Ref<Label> txtGuide;
    CHILD Ref<Widget> imgGuideDi;
    // The next target, which slides in.
    CHILD Ref<Node> groupJianTou;
    Ref<TweenPosition> twJianTou;
    CHILD Ref<TargetReward> targetReward;

    Ref<StaticGameLevelVo> nowGameLevelVo;  // the boss of the stage
    Ref<BattlePanel> battlePanel;           // the replay that runs here, if any
    int maxAttackTime = 10;                 // fights of one continuous challenge
    bool ifLianXu = false;                  // the player prefers continuous challenges
    bool inBossOrFuBenBattle = false;       // a boss fight was asked for, or is being replayed
    bool firstTitle = true;                 // no stage message came yet
    bool blShowTargetReward = false;
    int storyViewerDepth = 0;  // kept while the large chat is open

    // The hourly income. A new one is shown some time after the battle result has closed, and rolls for a second.
    float yanChiTiaoZi = 1.3f;
    int nowShowGold = 0;
    int nowShowExp = 0;
    int newShowGold = 0;
    int newShowExp = 0;
    bool ifFLyNum = false;
    float nowSpeedIndex = 0;

    /// Challenges the boss once.
    void AttackClick();
    /// Starts a continuous challenge.
    void LianXuTiaoZhan();
    void LianXuTiaoZhanCancel();
    void BtnClick(Ref<Node> clicked);

    void BattleData(Value);
    /// A replay of that battle type has ended.
    void StartMove(Value battleType);
    void UpdateRoleInfo(Value);
    /// Takes over the stage that was reached, which opens its features. After a win that waits for the replay's end.
    void ShowTitle(Value);
    void ChangeLianXuState(Value);
    /// Computes the income; without `show` the labels keep the old one.
    void ShowView(bool show);
    void ShowGuideTip();
    void GetNextReward();
    void OnMainDownTipActive(Value);
    /// Gets "battle type|round".
    void ShowRound(Value round);
    void ShowLevelUp(Value ifMain);
    /// The server tells what a boss fight brings before it is replayed. Who watches it hears of his new power
    /// afterwards: then this is true, and the caller shows nothing.
    bool KeepsForLater(int power);
    void OnNotichChange(Value height);
    void PnClose(Value panel);
    void StartUpdateLabel(Value);
    void UpdateLabel();

    /// What the boss button offers while no series runs: a `BossBtnState`.
    int Offer() const;

    void SuperAwake() override;
    void OnStart() override;
    void OnFrame() override;
    void Remove() override;

private:
    bool WatchesBoss() const;
    void Congratulate();
    bool CheckChallengeLimit();
    void Attack();
    void AwaitBossFight(Value);
    void OnResult(Value);
    void OnLoggedIn(Value);
    void ResumeWalk(Value);
    void ShowRebirth(Value);
    void ReplayOnMap(Ref<BattleModel> battle);
    void DestroyBattle();
    void OnNextLevel(Value);
    void ResetMap(Value);
    void ShowIncome(int64_t gold, int64_t exp);
    void OnIncomeBonus(Value);
    void OpenChat();
    void OnChatClosed();

    OpenRequest bossFight;
    // What waits for the end of the fight: who rose a level, the main role or others, and the power gained.
    std::set<bool> levelUps;
    int gainedPower = 0;
    int shownRebirths = 0;  // for which the screen was last drawn
};
