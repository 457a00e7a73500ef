#pragma once

#include "engine/prelude.h"

class EquipVo;
class HeroVo;
class StaticEquipVo;

/// The rules of equipment that the client works out itself.
class EquipRules {
public:
    static constexpr int Slots = 8;
    /// Pieces from this quality on can be reforged, and are not smelted without a question.
    static constexpr int FineQuality = 5;

    /// A new list without the pieces that the table lacks; each of those is logged.
    static RefList<EquipVo> Known(RefList<EquipVo> pieces);
    /// A new list of the pieces that are worn in one slot.
    static RefList<EquipVo> InSlot(RefList<EquipVo> pieces, int slot);
    /// The first of them, or none.
    static Ref<EquipVo> FirstInSlot(RefList<EquipVo> pieces, int slot);
    static Ref<List<int>> Indexes(RefList<EquipVo> pieces);
    /// Instance indexes cut into lists of at most so many.
    static RefList<List<int>> Batches(RefList<EquipVo> pieces, int size);
    /// The piece's present record: on the hero, who may be none, in the bag, or waiting at the forge.
    static Ref<EquipVo> Current(Ref<HeroVo> hero, int index);
    /// The hero's index when he wears the piece, else 0.
    static int WearerIndex(Ref<HeroVo> hero, Ref<EquipVo> piece);
    static bool IsTwoHanded(Ref<StaticEquipVo> row);
    /// Two suits have a second form of their first four pieces, which the table lists behind them.
    static bool IsSecondForm(int templateId);
    /// The pieces that the first stages drop can be neither reforged nor appraised.
    static bool IsNewcomerDrop(int templateId);
    static bool CanReforge(Ref<StaticEquipVo> row);
};
