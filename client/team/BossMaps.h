#pragma once

#include "engine/prelude.h"

class HeroIcon;
class HeroVo;
class StaticZuDuiBossVo;

/// The maps of the teams' war: three difficulties of 32 positions, each with a boss and a bonus.
class BossMaps {
public:
    static constexpr int PerDifficulty = 32;

    static int Difficulty(int mapId);
    static int MapId(int difficulty, int position);
    /// The map whose boss the player fights.
    static int Current();
    /// None, with a line in the log, when the table lacks the map.
    static Ref<StaticZuDuiBossVo> Boss(int mapId);
    /// The same in every difficulty.
    static std::string MapName(int mapId);
    /// Empty when a table lacks the boss.
    static std::string BossName(int mapId);
    /// The name of a bonus attribute, without the mark of a percentage.
    static std::string BonusName(int kind);
    /// "+2.5%".
    static std::string BonusText(double percent);

    /// What is left of the current boss's life.
    static void ShowLife(Ref<Label> text, Ref<Sprite> bar, Ref<StaticZuDuiBossVo> boss);
    /// The portrait of a hero template without any numbers; 0 hides the icon.
    static void ShowTemplate(Ref<HeroIcon> icon, int templateId);

    /// Opens the hero picker, which answers with the event `NormalSelectHero`.
    static void PickGuard();
    /// Closes the picker and asks the server to put the hero on the map.
    static void Station(int mapId, Ref<HeroVo> hero);
    static void Withdraw(int mapId);
};
