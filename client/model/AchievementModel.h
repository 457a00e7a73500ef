#pragma once

#include "engine/prelude.h"

class AchievementVo;

/// The old achievements. No panel shows them.
class AchievementModel : public Object {
public:
    KEY("achievement") RefList<AchievementVo> cells = NewList();
    bool tip = false;

    /// Message 1039.
    void Update(Ref<Json> message);
};
