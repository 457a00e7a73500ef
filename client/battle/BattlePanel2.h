#pragma once

#include "client/ui/BasePanel.h"

class BattleModel;

/// The screen of all battles but those of the stage map.
class BattlePanel2 : public BasePanel {
public:
    void Create(Ref<BattleModel> battle);
};
