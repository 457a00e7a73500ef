#pragma once

#include "engine/prelude.h"
#include "engine/reflect/State.h"

class EquipVo;

/// Lock requests flip what the server has, so a second one sent before the first is answered would undo it. Only one
/// is under way at a time.
class EquipLocks {
public:
    /// Whether a request may go out now. If so, it counts as under way until a lock of this piece changes, or for
    /// some seconds. For several pieces, name the last.
    static bool TryAsk(Ref<EquipVo> piece);
    static bool IsWaiting();

private:
    LIVES_WITH(Scene) static inline int awaitedPiece = 0;
    LIVES_WITH(Scene) static inline int locksBefore = 0;
};
