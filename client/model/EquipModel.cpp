/*
 * Keeps the unworn pieces in step with the server and tells listeners what changed. A message
 * adds, removes or holds back pieces, and the changes are gathered and told once at its end.
 * Pieces held back stay out of `items` until `UseHide` moves them there and raises the same event.
 * The remaining methods filter `items` into new lists, mostly by the table row of each piece.
 */
#include "client/model/EquipModel.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

using Equips = List<Ref<EquipVo>>;

void EquipModel::Update(Ref<Json> message) {
    enum { ADD = 1, REMOVE = 2, HIDE = 3 };
    const int operation = message->Int("a");
    Ref<Json> sent = JsonReader(message).Items("b");
    // Cleared for every message, so it never points at a piece from an earlier one.
    newEquip = nullptr;
    Ref<Equips> added = New<Equips>(), removed = New<Equips>(), updated = New<Equips>();
    for (int i = 0, count = sent->Count(); i < count; ++i) {
        Ref<EquipVo> equip = New<EquipVo>();
        equip->Update(sent->At(i));
        if (operation == ADD) {
            if (Ref<EquipVo> held = GetEquipByIndex(equip->index)) {
                // The object already in the bag is updated in place, so whoever refers to it sees
                // the new values and the bag gets no second piece with that index.
                held->Update(sent->At(i));
                updated->Add(equip);
            } else {
                items->Add(equip);
                added->Add(equip);
                newEquip = equip;
                // During the first message `bl` is still false, so the equipment that the player
                // already owned is not marked as new. Later a piece is marked only if its template
                // is not in `itemsWare`.
                if (bl && !itemsWare->Contains(equip->equipTemlateId)) equip->newEquip = true;
            }
        } else if (operation == REMOVE) {
            RemoveEquip(equip);
            removed->Add(equip);
        } else if (operation == HIDE) {
            // Goes into none of the three lists, so a message that only holds back pieces raises
            // no event.
            AddHide(equip);
        }
    }
    // Set after the loop, so that the whole first message counts as old equipment.
    bl = true;
    TellChanges(added, removed, updated);
}

void EquipModel::TellChanges(Ref<Equips> added, Ref<Equips> removed, Ref<Equips> updated) {
    if (added->IsEmpty() && removed->IsEmpty() && updated->IsEmpty()) return;
    Events().CallEvent(GameEventTypeDefine::EquipPackageUpdate, Pack(added, removed, updated));
}

void EquipModel::UpdateXiLian(Ref<Json> message) { xilianTimes = message->Int("a"); }

void EquipModel::AddEquip(Ref<EquipVo> equip) { items->Add(equip); }

// Looks the piece up by index, because the one passed in may be a fresh object read from a message
// and not the one in the bag.
void EquipModel::RemoveEquip(Ref<EquipVo> equip) { items->Remove(GetEquipByIndex(equip->index)); }

void EquipModel::AddHide(Ref<EquipVo> equip) {
    equip->newEquip = true;
    hideItems->Add(equip);
}

void EquipModel::UseHide() {
    // The field gets a new list before any event goes out, so a listener that calls this again
    // does not add the same pieces twice.
    Ref<Equips> added = hideItems;
    hideItems = New<Equips>();
    items->AddAll(added);
    Events().CallEvent(Opcodes::RESPONSE_EQUIP, Value());
    TellChanges(added, New<Equips>(), New<Equips>());
}

void EquipModel::SetAllOld() {
    for (auto& equip : *items) equip->newEquip = false;
}

Ref<EquipVo> EquipModel::GetEquipByIndex(int index) {
    return items->Find([&](auto& equip) { return equip->index == index; });
}

namespace {
/// Those whose row passes the test. Pieces that the table lacks are left out.
template <class F>
void AddFitting(const Ref<Equips>& to, const Ref<Equips>& from, F test) {
    for (auto& equip : *from) {
        Ref<StaticEquipVo> row = equip->GetTemplate();
        if (row && test(*row)) to->Add(equip);
    }
}
}

Ref<Equips> EquipModel::GetEquipByType(int wareType) {
    Ref<Equips> found = New<Equips>();
    AddFitting(found, items, [&](StaticEquipVo& row) { return row.wareType == wareType; });
    return found;
}

Ref<Equips> EquipModel::GetEquipByPos(int warePos) {
    Ref<Equips> found = New<Equips>();
    AddFitting(found, items, [&](StaticEquipVo& row) { return row.warePos == warePos; });
    return found;
}

Ref<Equips> EquipModel::GetAllEquipByType(int wareType, Ref<HeroVo> hero) {
    Ref<Equips> found = GetEquipByType(wareType);
    AddFitting(found, hero->equips, [&](StaticEquipVo& row) { return row.wareType == wareType; });
    return found;
}

Ref<Equips> EquipModel::GetRongLianEquip(bool c1, bool c2, bool c3, bool c4, bool c5, bool c6, bool c7) {
    const bool wanted[] = {c1, c2, c3, c4, c5, c6, c7};
    Ref<Equips> found = New<Equips>();
    // Colours count from 1 and the array from 0: colour 3 is decided by `wanted[2]`, which is
    // `c3`. The range test comes first and keeps other colours from reading outside the array.
    AddFitting(found, GetCanRongLianEquip(),
               [&](StaticEquipVo& row) { return row.color >= 1 && row.color <= 7 && wanted[row.color - 1]; });
    return found;
}

Ref<Equips> EquipModel::GetCanRongLianEquip() {
    Ref<Equips> found = New<Equips>();
    for (auto& equip : *items)
        if (!equip->suo) found->Add(equip);
    return found;
}

// A list of its own, locked pieces included, so changing it leaves the bag as it is.
Ref<Equips> EquipModel::GetOfferEquip() { return items->Copy(); }
