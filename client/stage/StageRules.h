#pragma once

#include "engine/prelude.h"

enum class PANEL_ID : int;
class StaticGameLevelVo;
class StaticSystemOpenVo;
class StaticZhuanShenVo;

/// Clearing each of these stages allows battles to run one step faster.
inline constexpr int SpeedStages[] = {2, 4, 6, 13, 1300};

/// What follows from the stage that the player has reached, and from his rebirths.
class StageRules {
public:
    /// Clearing it opens the quick battles. After a rebirth it has to be cleared again.
    static constexpr int QuickBattleStage = 20;
    /// Clearing it brings the videos that are rewarded.
    static constexpr int VideoStage = 8;
    static constexpr int PotionStage = 20;
    /// Clearing it allows continuous challenges.
    static constexpr int SeriesStage = 50;
    /// The story after it asks how the player likes the game.
    static constexpr int ReviewStage = 111;
    /// The wave of a stage that is its boss.
    static constexpr int BossWave = 4;
    /// Boss challenges that the server allows.
    static constexpr int ChallengeLimit = 300;

    /// Whether the stage message has come. At a login that may be before or after the stage screen starts.
    static bool Known();
    static int Stage();
    static int Rebirths();
    static bool Reborn();
    /// The heroes fight beyond that stage, or the player is reborn. This opens most features.
    static bool Passed(int stage);
    /// What the table `SystemOpen` asks of the player before a panel opens; none when he has come far enough.
    static Ref<StaticSystemOpenVo> GateOf(PANEL_ID panel, int stage = Stage());
    static std::string GateText(Ref<StaticSystemOpenVo> gate);
    static bool IsOpen(PANEL_ID panel);
    /// None without a rebirth, or when the table has no such row.
    static Ref<StaticZhuanShenVo> RebirthRow();
    static Ref<StaticGameLevelVo> BossRow(int stage);
    /// Chapter and stage as players read them: "3-7".
    static std::string StageLabel(int stage);
    /// "Clear 3-7 to unlock", and what that unlocks.
    static std::string LockedText(int stage, std::string feature = "");
    static bool QuickBattlesOpen();
    static bool PotionsOpen();

    /// The boss fights that one continuous challenge may run.
    static int SeriesLength();
    /// In the tower, where the VIP level adds none.
    static int TowerSeriesLength();
    /// On the stage map.
    static int MaxBattleSpeed();
    /// In the battles that have a screen of their own.
    static int MaxScreenSpeed();

    // Bonuses on idle experience, in percent.
    static int RebirthExpBonus();
    static int ReturnExpBonus();
    static int SkinExpBonus();

    // Idle income of an hour, with talents and bonuses.
    static int GoldPerHour(Ref<StaticGameLevelVo> stage);
    static int ExpPerHour(Ref<StaticGameLevelVo> stage);
};
