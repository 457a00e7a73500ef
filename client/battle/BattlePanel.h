#pragma once

#include "engine/engine.h"

class BattleHeroCell;
class BattleLogCell;
class BattleModel;
class BattleSkillData;
class TiBuPanel;

/// The stage on which a battle's log is played, round by round.
class TEMPLATE("UI/BattlePanel/BattlePanel") BattlePanel : public Component {
public:
    Curve flashingCurve;
    Color flashingColor;
    CHILD Ref<Node> pnCamp1;
    CHILD Ref<Node> pnCamp2;
    CHILD Ref<ClipPanel> pnCamp;
    CHILD Ref<Node> camp1Eft;
    CHILD Ref<Node> camp2Eft;
    CHILDREN(6) Ref<List<Ref<Node>>> pos1Rects;
    CHILDREN(6) Ref<List<Ref<Node>>> pos2Rects;
    CHILD Ref<ClipPanel> eftFullBackPanel;
    CHILD Ref<ClipPanel> eftFullFrontPanel;
    Ref<TiBuPanel> tibuPanel;
    CHILD Ref<Node> numLayer;

    Ref<BattleModel> battleModel;
    Ref<List<Ref<BattleHeroCell>>> cells = New<List<Ref<BattleHeroCell>>>();
    int nowRound = 0;
    Ref<List<Ref<BattleLogCell>>> runs; // of this round
    int nowRun = 0;
    bool tiaoGuo = false;
    Ref<List<int>> zpArry = New<List<int>>(std::initializer_list<int>{-8, 8, -6, 6, -4, 4, -2, 2, 0}); // the shake
    bool zp = false;
    int zpIndex = 0;
    int pDepth = 0;
    int zhenYingZhanRound = 1; // within a series of three

    /// The speed of every replay. What is set is the level that the player chose; one is added to it.
    static float timeScale();
    static void timeScale(float level);

    void SetRanderQ(Ref<Node> parentTs);
    /// Starts the replay.
    void SetBattleModel(Ref<BattleModel> model);
    /// Skips to the result.
    void TiaoGuo();
    void Clear();
    Ref<BattleHeroCell> GetHero(int pos, int camp);
    int GetHeroRenderQ(int pos);
    void BackScale(Ref<BattleSkillData> data);
    void NextRound();
    void NextRun();
    void RunLogic(Ref<BattleLogCell> run);
    void WaitResuet();

    void OnCreate() override;
    void OnFrame() override;

private:
    static float speed;
};
