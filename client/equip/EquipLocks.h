#pragma once

#include "engine/prelude.h"

class EquipVo;

/// Lock requests flip what the server has, so a second one for a piece, sent before the first is answered, would undo
/// it.
class EquipLocks {
public:
    /// Whether a request for this piece may go out now. If so, it counts as under way until a lock of the piece
    /// changes.
    static bool TryAsk(Ref<EquipVo> piece);
    /// One request goes out for all of these, none of whom waits.
    static void Ask(RefList<EquipVo> pieces);
    static bool IsWaiting(Ref<EquipVo> piece);
};
