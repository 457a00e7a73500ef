#pragma once

#include "client/core/ListeningComponent.h"

class BattleHero;
class BattleLogCell;
class LogHero;
class SpineHeroView;
class StaticHeroVo;
class StaticSkillVo;

/// Numbers for a delayed call.
class TimeListData : public Object {
public:
    Ref<List<int64_t>> datas = NewList();
};

/// One fighter of a replay: figure, life and buffs. Changes of life count at once; their numbers follow one by one.
class TEMPLATE("UI/BattlePanel/BattleHeroCell") BattleHeroCell : public ListeningComponent {
public:
    CHILD Ref<Sprite> hp;
    CHILD Ref<Sprite> hpDi;
    CHILD Ref<Label> txtName;
    CHILDREN(5) RefList<Image> buffs = NewList();
    CHILD Ref<Node> heroViewParent;
    CHILD Ref<ClipPanel> hpPanel;
    CHILD Ref<Node> eftPanel;
    Vector3 startPoint;        // home
    bool showTiBuEft = false;  // enters as a substitute
    bool onBossBar = false;    // a boss's name stands above the screen's bar of life
    Ref<BattleHero> hero;
    int scale = 1;
    int renderQ = 5000;
    int renderQPn = 5000;
    int mePos = 0;
    int meCamp = 0;
    Curve flashingCurve;
    Color flashingColor;
    Ref<BattleLogCell> logCell;
    Ref<Node> numLayer;
    Ref<SpineHeroView> heroView;
    Ref<List<int>> buffTypes = NewList();  // ids, in the order of the icons
    Ref<List<int>> buffNums = NewList();   // their stacks
    int64_t nowHp = 0;
    Ref<StaticHeroVo> staticHero;

    void Create(Ref<BattleHero> obj, int rq, Ref<Node> nLayer, int rqPn, Curve curve, Color color);
    void Show();
    Task WaitShow();
    /// Takes the fighter off the stage, with all that it was still going to show.
    void Leave();
    /// The action may bring the fighter back when he falls.
    void RunCell(Ref<BattleLogCell> action);

    void Attack(Ref<LogHero> logHero);
    void UseSkill(Ref<LogHero> logHero);
    void BeAttack(Ref<LogHero> logHero);
    void HelpFull(Ref<LogHero> logHero, Ref<StaticSkillVo> skill);
    /// Does nothing; it is there for scripts.
    void StartSkill();

    void ChangeHp(Ref<LogHero> logHero);
    /// `wtTime` numbers come before those of these changes. The lists of life may be none.
    void UpdateBuff(Ref<List<int>> typeBuffs, Ref<List<int>> changeBuffs, Ref<List<int64_t>> changeHps,
                    Ref<List<int>> typeHps, int wtTime);
    /// What is done, and to which buff.
    void ChangeBuff(int typeBuff, int changeBuff);
    void FlashBuff();
    /// Gets a `TimeListData` of kind and amount.
    void ShowChangeHpEft(Value change);

    void Idle(Value);
    void CheckHp(Value);
    void Dead();
    void Hide(Value);
    void TiBuShangZhenEft();
    void ChangeRanderQ(int rq);
    void BattleSpeedChange(Value);

    void OnStart() override;
    void OnDestroy() override;

private:
    /// Gives how many changes there were.
    int ApplyHp(Ref<List<int64_t>> amounts, Ref<List<int>> kinds, float firstAfter, float apart);
    void ShowNumber(int kind, int64_t amount);
    void ShowLife();
    void ReportBossLife();
    void PlayOnce(std::string animation);
    void ShowEffect(std::string name);
    void After(float seconds, Callback<void(Value)> step, Value param);
    bool IsBoss();
};
