/*
 * Keeps the list of EXP items chosen for a feed, with one entry per item id and, inside it, one
 * share per bag slot. Take adds units and GiveBack removes one, both through Change, which keeps
 * the counts in agreement. Nothing leaves the bag here: Left subtracts what is reserved, and
 * FitToBag trims the shares after the bag has changed.
 */
#include "client/hero/materials/ChosenItems.h"

#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"

namespace {
RefList<PackageVo> Entries() { return Data().uiData->shengjiSelectItems; }

Ref<PackageVo> EntryOf(int itemId) {
    return Entries()->Find([&](const Ref<PackageVo>& entry) { return entry->recordId == itemId; });
}

/// A plain entry, as a script may add one, has all its units from its own slot.
RefList<PackageVo> SharesOf(const Ref<PackageVo>& entry) {
    // This is the entry's own list, so changes to it last; the list made below for a plain entry
    // is a new one each time.
    if (Ref<ChosenItemVo> chosen = Cast<ChosenItemVo>(entry)) return chosen->shares;
    return New<List<Ref<PackageVo>>>(std::initializer_list<Ref<PackageVo>>{entry});
}

Ref<PackageVo> ShareOf(const Ref<PackageVo>& entry, int slot) {
    return SharesOf(entry)->Find([&](const Ref<PackageVo>& share) { return share->index == slot; });
}

template <class Record>
Ref<Record> NoneOf(const Ref<PackageVo>& stack) {
    Ref<Record> record = New<Record>();
    record->index = stack->index;
    record->recordId = stack->recordId;
    record->num = 0;
    return record;
}

/// Keeps an entry's count the sum of its shares, and drops what has no unit left.
void Change(const Ref<PackageVo>& entry, const Ref<PackageVo>& share, int units) {
    entry->num += units;
    // For a plain entry the share is the entry itself, and adding again would count the units
    // twice.
    if (share != entry) share->num += units;
    if (share->num <= 0) SharesOf(entry)->Remove(share);
    if (entry->num <= 0) Entries()->Remove(entry);
}
}

int ChosenItems::Reserved(Ref<PackageVo> stack) {
    Ref<PackageVo> entry = EntryOf(stack->recordId);
    Ref<PackageVo> share = entry ? ShareOf(entry, stack->index) : nullptr;
    return share ? share->num : 0;
}

// The bag may have shrunk below what was reserved, hence the floor of 0.
int ChosenItems::Left(Ref<PackageVo> stack) { return std::max(0, stack->num - Reserved(stack)); }

int ChosenItems::Take(Ref<PackageVo> stack, int count) {
    // Asking for 8 from a stack of 10 with 6 reserved takes 4, and the caller learns this from the
    // result.
    count = std::min(count, Left(stack));
    if (count <= 0) return 0;
    if (!EntryOf(stack->recordId)) Entries()->Add(NoneOf<ChosenItemVo>(stack));
    Ref<PackageVo> entry = EntryOf(stack->recordId);
    if (!ShareOf(entry, stack->index)) SharesOf(entry)->Add(NoneOf<PackageVo>(stack));
    Ref<PackageVo> share = ShareOf(entry, stack->index);
    if (!share) return 0;  // a plain entry keeps to its one stack
    Change(entry, share, count);
    return count;
}

bool ChosenItems::GiveBack(Ref<PackageVo> entry) {
    if (!Entries()->Contains(entry)) return false;
    // Units go back from the slot that was added last.
    Change(entry, SharesOf(entry)->Last(), -1);
    return true;
}

void ChosenItems::FitToBag() {
    // Change can remove entries and shares, so both loops run over copies.
    RefList<PackageVo> entries = Entries()->Copy();
    for (const Ref<PackageVo>& entry : *entries) {
        RefList<PackageVo> shares = SharesOf(entry)->Copy();
        for (const Ref<PackageVo>& share : *shares) {
            Ref<PackageVo> stack = Data().packageModel->GetItemByIndex(share->index);
            int held = stack && stack->recordId == entry->recordId ? stack->num : 0;
            // A share of 5 with 3 units held changes by -2. If the slot is empty or holds another
            // item, held is 0 and the share goes.
            if (held < share->num) Change(entry, share, held - share->num);
        }
    }
}
