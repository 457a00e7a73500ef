#pragma once

#include "engine/prelude.h"

class HeroVo;
class SkillVo;
class StaticSkillVo;

/// What skills cost and give. `costId` names a price list of the skill cost table.
class SkillRules {
public:
    // Trigger kinds: the skill table's `chufaType`.
    static constexpr int Basic = 0;
    static constexpr int Active = 1;
    static constexpr int Passive = 2;
    static constexpr int Aura = 4;
    /// The main character's page whose skills ask to be raised even outside a slot.
    static constexpr int LastPage = 4;
    /// The skill id under which requests name a hero's mastery.
    static constexpr int MasteryId = -1;
    /// The rebirths that mastery takes.
    static constexpr int MasteryRebirths = 6;

    /// The gold for the level after `level`, less the talents' discount.
    static int NextPrice(int costId, int level);
    /// The gold for as many levels as the player can pay, up to the hero's level. The discount comes off the sum, so it
    /// buys no further level.
    static int OneKeyPrice(int costId, int level, int heroLevel);
    /// For red dots, which know no discount and want gold to spare.
    static bool IsWorthADot(int costId, int level, int heroLevel);
    static bool IsWorthADot(Ref<HeroVo> hero, Ref<SkillVo> skill);

    /// None, with a log line, when the table lacks it.
    static Ref<StaticSkillVo> RowOf(Ref<SkillVo> skill);
    /// In percent; 0 for no skill.
    static int CastRate(Ref<SkillVo> skill);
    /// The hero's slots for a trigger kind; none for a kind that needs no slot.
    static Ref<List<int>> SlotsFor(Ref<HeroVo> hero, int chufaType);

    /// Asks whether to start a skill over. `ok` gets its id: a list may give the row another skill meanwhile.
    static void AskReset(int skillId, Callback<void(Value)> ok);
    static void SendReset(Ref<HeroVo> hero, int skillId);
};
