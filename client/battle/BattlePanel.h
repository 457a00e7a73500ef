#pragma once

#include "engine/prelude.h"

class BaseSkillEffect;
class BattleHero;
class BattleHeroCell;
class BattleLogCell;
class BattleModel;
class BattleSkillData;
class LogHero;
class StaticSkillVo;
class TiBuPanel;

/// A run-up strike that the replay shows now.
class BattleAttackData : public Object {
public:
    Ref<BattleHeroCell> cell;   // who strikes
    Ref<BattleHeroCell> cell1;  // whom he runs up to
    Ref<BattleLogCell> logCell;
    Vector3 nowPoint;  // his home
    Vector3 targetPoint;
};

/// The stage on which a battle log is replayed, action by action, up to its result. A host makes it in a container:
///
///     stage = Make<BattlePanel>(container);
///     stage->SetRanderQ(container);
///     stage->SetBattleModel(battle);
///
/// The replay goes on while the stage is hidden, and ends with its node.
class TEMPLATE("UI/BattlePanel/BattlePanel") BattlePanel : public Component {
public:
    Curve flashingCurve;
    Color flashingColor;
    CHILD Ref<Node> pnCamp1;
    CHILD Ref<Node> pnCamp2;
    CHILD Ref<ClipPanel> pnCamp;
    CHILD Ref<Node> camp1Eft;  // where effects on a whole side end
    CHILD Ref<Node> camp2Eft;
    RefList<Node> pos1Rects = NewList();  // the six places of each side
    RefList<Node> pos2Rects = NewList();
    CHILD Ref<ClipPanel> eftFullBackPanel;
    CHILD Ref<ClipPanel> eftFullFrontPanel;
    CHILD Ref<TiBuPanel> tibuPanel;
    CHILD Ref<Node> numLayer;

    Ref<BattleModel> battleModel;
    RefList<BattleHeroCell> cells = NewList();
    int nowRound = 0;                         // rounds begun
    RefList<BattleLogCell> runs = NewList();  // the actions of this round
    int nowRun = 0;                           // those begun
    bool tiaoGuo = false;
    bool zp = false;  // the screen shakes
    int zpIndex = 0;
    int pDepth = 0;             // of the host's panel
    int zhenYingZhanRound = 1;  // which battle of a series this is

    /// The speed of every replay. What is set is the level that the player chose; one is added to it.
    PROPERTY static float timeScale();
    static void timeScale(float level);

    void SetRanderQ(Ref<Node> parentTs);
    /// The first round begins within this call.
    void SetBattleModel(Ref<BattleModel> model);
    /// Shows the result now. The round under way is played out behind it.
    void TiaoGuo();
    /// Makes room for another battle.
    void Clear();
    /// Whether the result was shown.
    bool HasEnded();
    Ref<BattleHeroCell> GetHero(int pos, int camp);
    int GetHeroRenderQ(int pos);

    void NextRound();
    void NextRun();
    void RunLogic(Ref<BattleLogCell> action);
    // The steps of a strike, which get a `BattleAttackData`, and of a cast, which get a `BattleSkillData`.
    void Step1(Value strike);
    void Step3(Value strike);
    void RunUseSkill(Value cast);
    void BackScale(Ref<BattleSkillData> cast);
    /// Brings in the substitutes of a `BattleLogCell`.
    void CheckTiBu(Value action);

    /// Opens what follows this kind of battle.
    void WaitResuet(Value);
    /// Reports the outcome to the analytics.
    void BattleLog();

    void OnCreate() override;
    void OnFrame() override;
    void OnDestroy() override;

private:
    void PlaceFighters();
    Ref<BattleHeroCell> AddFighter(Ref<BattleHero> hero, int camp, Vector3 place, bool substitute);
    Ref<BattleHeroCell> CellOf(Ref<LogHero> entry);
    Ref<List<Vector3>> PlacesOf(RefList<LogHero> entries);
    bool IsUnderWay(Ref<BattleLogCell> action);
    void RunUp(Ref<BattleHeroCell> cell, Ref<BattleLogCell> action);
    void PlayEffect(std::string name, Ref<StaticSkillVo> sounds, Ref<BattleHeroCell> cell, Ref<List<Vector3>> ends);
    void Hit();
    void ComeHome(Value strike);
    void EndAction(Value action);
    void After(float seconds, Callback<void(Value)> step, Value param);
    bool IsAudible();
    void ReleaseSpoils();
    bool IsStageBoss();

    static float speed;
    Ref<BattleSkillData> acting;  // the action under way
    RefList<BaseSkillEffect> effects = NewList();
    bool ended = false;
};
