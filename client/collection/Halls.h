#pragma once

#include "engine/prelude.h"

class AttributeVo;
class HeroTuJianVo;
class StaticHeroTuJianVo;

/// The seats of the collection halls, counted from 1, and what they give.
class Halls {
public:
    static constexpr int Seats = 6;
    /// What the advanced halls take.
    static constexpr int AdvancedRebirths = 7;

    /// The template that belongs there; 0 for a seat that does not exist.
    static int TemplateAt(Ref<StaticHeroTuJianVo> row, int seat);
    /// The index of the hero who sits there; 0 for nobody.
    static int SeatedAt(Ref<HeroTuJianVo> hall, int seat);
    static RefList<AttributeVo> BonusAt(Ref<StaticHeroTuJianVo> row, int seat);
    static int Occupied(Ref<HeroTuJianVo> hall);
    /// The percent that the occupied seats add to each other.
    static int Amplification(Ref<StaticHeroTuJianVo> row, Ref<HeroTuJianVo> hall);
    /// Whether a hero of this template is free to take a seat.
    static bool HasCandidate(int templateId);
    static bool CanFillASeat(Ref<StaticHeroTuJianVo> row, Ref<HeroTuJianVo> hall);
};
