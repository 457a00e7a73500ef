/*
 * Updates a shown list of pieces without sorting it anew, so that what the player sees does not
 * jump around. Pieces are matched by instance index, not by record. Without and Kept build new
 * lists, while Merge changes the shown list in place.
 */
#include "client/equip/wearing/BagOrder.h"

#include "client/core/forms/AITool.h"
#include "client/equip/EquipRules.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

#include <unordered_map>
#include <unordered_set>

namespace {
// Equal pieces do not beat each other, so a new piece lands behind a shown one of the same rank.
bool Beats(const Ref<EquipVo>& a, const Ref<EquipVo>& b) { return AITool::SortEquip(a, b) < 0; }

Ref<EquipVo> Best(const RefList<EquipVo>& pieces) {
    Ref<EquipVo> best;
    for (const Ref<EquipVo>& piece : *pieces)
        if (!best || Beats(piece, best)) best = piece;
    return best;
}
}

RefList<EquipVo> BagOrder::Added(Value update) {
    RefList<EquipVo> pieces = GridRows::At(update, 0).Convert<RefList<EquipVo>>();
    // Callers get an empty list instead of none.
    return pieces ? pieces : New<List<Ref<EquipVo>>>();
}

RefList<EquipVo> BagOrder::Without(RefList<EquipVo> pieces, RefList<EquipVo> others) {
    std::unordered_set<int> unwanted;
    for (const Ref<EquipVo>& piece : *others) unwanted.insert(piece->index);
    RefList<EquipVo> rest = NewList();
    for (const Ref<EquipVo>& piece : *pieces)
        if (!unwanted.contains(piece->index)) rest->Add(piece);
    return rest;
}

RefList<EquipVo> BagOrder::Kept(RefList<EquipVo> shown, RefList<EquipVo> bag) {
    std::unordered_map<int, Ref<EquipVo>> held;
    for (const Ref<EquipVo>& piece : *bag) held.emplace(piece->index, piece);
    RefList<EquipVo> kept = NewList();
    for (const Ref<EquipVo>& piece : *shown)
        if (auto record = held.find(piece->index); record != held.end()) kept->Add(record->second);
    return kept;
}

void BagOrder::Merge(RefList<EquipVo> shown, RefList<EquipVo> added) {
    // Pieces already shown are dropped here, so none appears twice. The caller's added list stays
    // as it was, because Without makes a copy.
    RefList<EquipVo> waiting = EquipRules::Known(Without(added, shown));
    Ref<EquipVo> best = Best(waiting);
    for (int place = 0; best && place < shown->Count(); ++place) {
        // Where the best cannot go, none can: most places cost one comparison.
        if (!Beats(best, shown->At(place))) continue;
        // Runs backwards so that a removal does not shift the pieces still to be looked at. Each
        // insertion changes what stands at this place: if 7 and 9 wait before a shown 5, 9 goes in
        // first, 7 does not beat it, and 7 goes in at the next place, giving 9, 7, 5.
        for (int i = waiting->Count() - 1; i >= 0; --i) {
            if (!Beats(waiting->At(i), shown->At(place))) continue;
            shown->Insert(place, waiting->At(i));
            waiting->RemoveAt(i);
        }
        best = Best(waiting);
    }
    // What is left beats no shown piece.
    waiting->Sort(AITool::SortEquip);
    shown->AddAll(waiting);
}
