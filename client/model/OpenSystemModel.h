#pragma once

#include "engine/prelude.h"
#include "engine/reflect/State.h"

/// Which openings of features and which tips on new buttons the player has already seen. The lists only grow
/// until the next login.
class OpenSystemModel : public Object {
public:
    KEY("openIds", Append) Ref<List<int>> openIds = NewList();  // panels
    KEY("guankaIds", Append) Ref<List<int>> guankaIds = NewList();
    KEY("openBtns", Append) Ref<List<int>> openBtns = NewList();   // tips
    LIVES_WITH(Scene) Ref<List<int>> openBtnsTemp = NewList();     // tapped, not reported yet
    LIVES_WITH(Scene) Ref<List<int>> repeatingAway = NewList();    // tapped, and no defeat since
    LIVES_WITH(Scene) Ref<List<int>> openBtnsFirstId = NewList();  // flown in already

    /// Message 1081.
    READS_KEYS void Update(Ref<Json> message);
};
