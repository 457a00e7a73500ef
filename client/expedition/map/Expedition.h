#pragma once

#include "engine/prelude.h"

class StaticYuanZhengBuffVo;

/// The rules of the maze that all its panels share.
class Expedition {
public:
    // Kinds of events: the event table's `type`. The answer to a riddle turns it into one of the kinds after it.
    static constexpr int Guard = 1;
    static constexpr int Boss = 2;
    static constexpr int Temple = 3;
    static constexpr int EmptyBox = 4;
    static constexpr int RewardBox = 5;
    static constexpr int EffectBox = 6;
    static constexpr int GuardBox = 7;
    static constexpr int BossBox = 8;
    static constexpr int Riddle = 9;
    static constexpr int RiddleEffect = 10;
    static constexpr int RiddleGuard = 11;
    static constexpr int RiddleBoss = 12;
    static constexpr int RiddleHero = 13;
    static constexpr int RiddleHeroLife = 14;

    /// Whether a position of the next line can be entered from the one chosen on this line, 0 for none.
    static bool Reaches(int chosen, int pos);
    /// A fallen hero may be chosen to come back.
    static bool AwaitsRevive();
    /// The effect that an event's content grants; none when it names none.
    static Ref<StaticYuanZhengBuffVo> EffectOf(std::string content);
    static void ShowEffect(Ref<StaticYuanZhengBuffVo> effect, Ref<Label> words, Ref<Image> picture);
    /// Sends an operation that names no position.
    static void Ask(int operate, int param = 0);
};
