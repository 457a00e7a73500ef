#pragma once

#include "engine/prelude.h"

/// Which openings of features and which tips on new buttons the player has already seen. The lists only grow
/// until the next login.
class OpenSystemModel : public Object {
public:
    KEY("openIds", Append) Ref<List<int>> openIds = New<List<int>>();  // panels
    KEY("guankaIds", Append) Ref<List<int>> guankaIds = New<List<int>>();
    KEY("openBtns", Append) Ref<List<int>> openBtns = New<List<int>>();  // tips
    Ref<List<int>> openBtnsTemp = New<List<int>>();                      // tapped, not reported yet
    Ref<List<int>> openBtnsFirstId = New<List<int>>();                   // flown in already

    /// Message 1081.
    READS_KEYS void Update(Ref<Json> message);
};
