/*
 * Answers questions about pieces from their table rows and instance indexes. The methods that take
 * a list leave it unchanged and keep its order in what they return. InSlot and FirstInSlot share
 * one test and so agree on what belongs in a slot. Suit cards rely on IsSecondForm to decide which
 * pieces share a row.
 */
#include "client/equip/EquipRules.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/Any.h"
#include "client/core/constants/EquipDefine.h"
#include "client/equip/EquipLook.h"
#include "client/equip/forge/Appraisal.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/stage/GameLevelPanel.h"

namespace {
// A piece without a table row belongs in no slot and is passed over silently; Known is the method
// that logs it.
bool BelongsIn(const Ref<EquipVo>& piece, int slot) {
    Ref<StaticEquipVo> row = piece->GetTemplate();
    return row && row->warePos == slot;
}
}

RefList<EquipVo> EquipRules::Known(RefList<EquipVo> pieces) {
    RefList<EquipVo> known = NewList();
    for (const Ref<EquipVo>& piece : *pieces)
        if (EquipLook::RowOf(piece)) known->Add(piece);
    return known;
}

RefList<EquipVo> EquipRules::InSlot(RefList<EquipVo> pieces, int slot) {
    RefList<EquipVo> found = NewList();
    for (const Ref<EquipVo>& piece : *pieces)
        if (BelongsIn(piece, slot)) found->Add(piece);
    return found;
}

Ref<EquipVo> EquipRules::FirstInSlot(RefList<EquipVo> pieces, int slot) {
    return pieces->Find([&](const Ref<EquipVo>& piece) { return BelongsIn(piece, slot); });
}

Ref<List<int>> EquipRules::Indexes(RefList<EquipVo> pieces) {
    Ref<List<int>> indexes = NewList();
    for (const Ref<EquipVo>& piece : *pieces) indexes->Add(piece->index);
    return indexes;
}

RefList<List<int>> EquipRules::Batches(RefList<EquipVo> pieces, int size) {
    RefList<List<int>> batches = NewList();
    for (const Ref<EquipVo>& piece : *pieces) {
        // A new batch begins only when a piece needs it, so no batch is empty and an empty input
        // gives none. Five pieces with a size of 2 become lists of 2, 2 and 1; a size below 1 acts
        // like 1.
        if (batches->IsEmpty() || batches->Last()->Count() >= size) batches->Add(New<List<int>>());
        batches->Last()->Add(piece->index);
    }
    return batches;
}

// The order matters: the hero's own record comes first, then the bag, and the forge only when
// neither has the index.
Ref<EquipVo> EquipRules::Current(Ref<HeroVo> hero, int index) {
    Ref<EquipVo> piece = hero ? hero->GetEquipByIndex(index) : nullptr;
    if (!piece) piece = Data().equipModel->GetEquipByIndex(index);
    return piece ? piece : Appraisal::Waiting(index);
}

int EquipRules::WearerIndex(Ref<HeroVo> hero, Ref<EquipVo> piece) {
    return hero && hero->ContainEquip(piece) ? hero->index : 0;
}

bool EquipRules::IsTwoHanded(Ref<StaticEquipVo> row) { return row && row->wareType == EquipDefine::SHUANGSHOU; }

bool EquipRules::IsSecondForm(int templateId) {
    // Both ends count, so each range holds four ids. They are fixed here: another suit with second
    // forms in the table needs its ids added, or its card gives them rows of their own.
    return (templateId >= 11701405 && templateId <= 11701408) || (templateId >= 11701505 && templateId <= 11701508);
}

bool EquipRules::IsNewcomerDrop(int templateId) {
    std::string id = Number::ToText(templateId);
    // Each drop is a text, so the id is looked for as digits within it.
    return Any(GameLevelPanel::rewardFuBenDrop,
               [&](const std::string& drop) { return drop.find(id) != std::string::npos; });
}

bool EquipRules::CanReforge(Ref<StaticEquipVo> row) {
    // Quality 5 passes and 4 does not. The null test must stay first, as both later tests read the
    // row.
    return row && row->color >= FineQuality && !IsNewcomerDrop(row->id);
}
