/*
 * Manages saved equipment pages and their display order. Messages merge pages by index, while the
 * order is kept apart in `indexs`, which holds page indexes and not positions. Once the player has
 * moved a page, the local order wins over the one sent.
 */
#include "client/model/EquipSaveModel.h"

#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

Ref<EquipVo> EquipSaveVo::GetEquip(int etype) {
    return equips->Find([&](auto& equip) { return equip->FitsKind(etype); });
}

bool EquipSaveVo::ContainEquip(Ref<EquipVo> equip) { return bool(GetEquipByIndex(equip->index)); }

Ref<EquipVo> EquipSaveVo::GetEquipByIndex(int index) {
    return equips->Find([&](auto& equip) { return equip->index == index; });
}

bool EquipSaveVo::ContainEquipById(int id) {
    return bool(equips->Find([&](auto& equip) { return equip->equipTemlateId == id; }));
}

void EquipSaveModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    Ref<List<int>> order;
    JsonReader(message).Read("indexs", order);
    // A message without an order leaves the present one alone.
    if (order->IsEmpty()) return;
    // With a local order of 3, 1 and a sent order of 1, 2, 3 the result is 3, 1, 2.
    if (!updateIndex) {
        indexs = order;
        return;
    }
    // The player's own order is newer than the server's, which can only add pages to it.
    for (int page : *order)
        if (!indexs->Contains(page)) indexs->Add(page);
}

Ref<EquipSaveVo> EquipSaveModel::GetActive(int id) {
    return cells->Find([&](auto& page) { return page->index == id; });
}

bool EquipSaveModel::HaveEquip(int index) {
    return bool(cells->Find([&](auto& page) { return bool(page->GetEquipByIndex(index)); }));
}

int EquipSaveModel::GetEmptyConfig() {
    // A page without pieces still counts as taken while a hero is assigned to it.
    for (auto& page : *cells)
        if (page->equips->IsEmpty() && !Data().heroModel->GetEquipSaveHero(page->index)) return page->index;
    return 0;
}

void EquipSaveModel::ChangeIndex(bool up, int index) {
    updateIndex = true;
    const int from = indexs->IndexOf(index);
    const int to = up ? from - 1 : from + 1;
    // With 4, 7, 9, moving 7 up swaps places 1 and 0 and gives 7, 4, 9. The first page cannot go
    // up nor the last one down. An unknown page has `from` -1, and going down would make `to` 0,
    // so both ends are tested.
    if (from >= 0 && to >= 0 && to < indexs->Count()) std::swap(indexs->At(from), indexs->At(to));
}
