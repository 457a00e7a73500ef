#include "client/equip/EquipLocks.h"

#include "client/core/OpenRequest.h"
#include "client/model/EquipVo.h"

#include <map>

namespace {
struct Asked {
    int locksBefore = 0;
    OpenRequest request;
};
/// By the piece's index.
std::map<int, Asked> asked;

int LocksOf(const Ref<EquipVo>& piece) { return piece->suo + 2 * piece->strengSuo; }
}

bool EquipLocks::TryAsk(Ref<EquipVo> piece) {
    if (IsWaiting(piece)) return false;
    std::erase_if(asked, [](const auto& entry) { return !entry.second.request.IsOpen(); });
    Asked& entry = asked[piece->index];
    entry.locksBefore = LocksOf(piece);
    entry.request.Open();
    return true;
}

bool EquipLocks::IsWaiting(Ref<EquipVo> piece) {
    auto entry = asked.find(piece->index);
    return entry != asked.end() && entry->second.request.IsOpen() && entry->second.locksBefore == LocksOf(piece);
}
