/*
 * Keeps, for each piece asked about, its locks at that moment and the request that covers it.
 * Nothing reports an answer here: IsWaiting notices it by comparing the locks.
 */
#include "client/equip/EquipLocks.h"

#include "client/core/OpenRequest.h"
#include "client/model/EquipVo.h"

#include <map>

namespace {
struct Asked {
    int locksBefore = 0;
    std::shared_ptr<OpenRequest> request;  // one may be for many pieces
};
/// By the piece's index.
std::map<int, Asked> asked;

// With each lock 0 or 1 the sum runs from 0 to 3, a different number for each state, so one
// comparison notices a change of either.
int LocksOf(const Ref<EquipVo>& piece) { return piece->suo + 2 * piece->strengSuo; }
}

bool EquipLocks::TryAsk(Ref<EquipVo> piece) {
    if (IsWaiting(piece)) return false;
    Ask(New<List<Ref<EquipVo>>>(std::initializer_list<Ref<EquipVo>>{piece}));
    return true;
}

void EquipLocks::Ask(RefList<EquipVo> pieces) {
    // Entries of closed requests are dropped here, which keeps the map from growing.
    std::erase_if(asked, [](const auto& entry) { return !entry.second.request->IsOpen(); });
    auto request = std::make_shared<OpenRequest>();
    request->Open();
    for (const Ref<EquipVo>& piece : *pieces) asked[piece->index] = {LocksOf(piece), request};
}

bool EquipLocks::IsWaiting(Ref<EquipVo> piece) {
    auto entry = asked.find(piece->index);
    if (entry == asked.end()) return false;
    // The request is shared, so a change on one piece of a batch frees the others as well.
    if (entry->second.locksBefore != LocksOf(piece)) entry->second.request->Close();
    return entry->second.request->IsOpen();
}
