#pragma once

#include "engine/prelude.h"

class SkillAttributeVo;
class StaticHeroTianFuVo;
class StaticSkillVo;

/// What the talent screens ask of the model and the tables.
class Talents {
public:
    // Pages: the talent table's `type`. The first four are trees.
    static constexpr int Might = 1;
    static constexpr int Magic = 2;
    static constexpr int Support = 3;
    static constexpr int Lord = 4;
    static constexpr int Attributes = 5;
    static constexpr int Formation = 6;

    /// The level to which prerequisites are raised.
    static constexpr int TreeLevels = 5;
    // What opens the last two pages. A rebirth counts for the level too.
    static constexpr int AttributesLevel = 100;
    static constexpr int FormationRebirths = 4;

    // Operations of `TianFuPacket`.
    static constexpr int Buy = 1;
    static constexpr int Raise = 2;
    static constexpr int Reset = 3;

    static int Points();
    /// 0 when it is not learned.
    static int LevelOf(int id);
    /// The points for the step from `level`; 0 where the table has none.
    static int Price(Ref<StaticHeroTianFuVo> talent, int level);
    static bool AttributesAreOpen();
    static bool FormationIsOpen();
    static bool MainRoleReaches(Ref<StaticHeroTianFuVo> talent);
    /// The skill that it unlocks, or none.
    static Ref<StaticSkillVo> SkillOf(Ref<StaticHeroTianFuVo> talent);
    /// Its first attribute, or none.
    static Ref<SkillAttributeVo> AttributeOf(Ref<StaticHeroTianFuVo> talent);
    /// What that attribute amounts to at a level.
    static float ValueAt(Ref<StaticHeroTianFuVo> talent, int level);
    /// Appends each prerequisite of a talent and then its own, depth first. One that is needed twice is listed twice.
    static void AppendChain(int id, Ref<List<int>> chain);
    /// One entry for each level that the talent's prerequisites still lack, in the order in which they are bought.
    static RefList<StaticHeroTianFuVo> MissingSteps(int id);
};
