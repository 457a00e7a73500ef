/*
 * Keeps the bag in step with the server by merging each message into the stacks already held, and
 * answers searches by slot, item or kind. Update matches stacks by slot, and once all changes are
 * in it works out the tip, which depends on the item table and the role's level.
 */
#include "client/model/PackageModel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

void PackageModel::Update(Ref<Json> message) {
    Ref<Json> sent = JsonReader(message).Items("a");
    for (int i = 0, count = sent->Count(); i < count; ++i) {
        Ref<Json> stack = sent->At(i);
        // A known slot is updated in place, so whoever holds that stack sees its new content.
        Ref<PackageVo> held = GetItemByIndex(stack->Int("a"));
        const bool isNew = !held;
        if (isNew) held = New<PackageVo>();
        held->Update(stack);
        if (isNew) items->Add(held);
        if (held->num == 0) RemoveItem(held);
    }
    UpdateTip();
}

void PackageModel::UpdateTip() {
    tip = false;
    Ref<StaticItemPool> table = Tables().staticItemPool;
    // Without the item table nothing can be judged, and the tip stays false.
    if (!table) return;
    const int level = Data().roleVo->level;
    tip = bool(items->Find([&](auto& stack) {
        Ref<StaticItemVo> row = table->GetStaticDataVo(stack->recordId);
        return row && row->canUse && row->useLevel <= level;
    }));
}

Ref<PackageVo> PackageModel::GetItemByIndex(int index) {
    return items->Find([&](auto& stack) { return stack->index == index; });
}

void PackageModel::RemoveItem(Ref<PackageVo> stack) { items->Remove(stack); }

Ref<PackageVo> PackageModel::GetItemByTemplateId(int id) {
    // An id that the item table does not know gives null before the bag is searched.
    if (!Tables().staticItemPool->GetStaticDataVo(id)) return nullptr;
    return items->Find([&](auto& stack) { return stack->recordId == id; });
}

int PackageModel::GetItemNumByTemplateId(int id) {
    Ref<PackageVo> stack = GetItemByTemplateId(id);
    return stack ? stack->num : 0;
}

namespace {
// The member pointer names the column to compare, so one search serves both subType and itemType.
// Stacks without a table row are left out. The list is new, but its entries are the bag's own
// stacks.
RefList<PackageVo> StacksWith(const RefList<PackageVo>& items, int StaticItemVo::*field, int wanted) {
    RefList<PackageVo> found = NewList();
    for (auto& stack : *items) {
        Ref<StaticItemVo> row = Tables().staticItemPool->GetStaticDataVo(stack->recordId);
        if (row && row.Get()->*field == wanted) found->Add(stack);
    }
    return found;
}
}

RefList<PackageVo> PackageModel::GetItemByTypeint(int type) { return StacksWith(items, &StaticItemVo::subType, type); }
RefList<PackageVo> PackageModel::GetItemByItemType(int type) {
    return StacksWith(items, &StaticItemVo::itemType, type);
}
