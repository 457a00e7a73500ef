#pragma once

#include "client/ui/BasePanel.h"

class BattleModel;

/// The result of a simulated battle.
// TODO: show whether the backed side won.
class TEMPLATE("UI/MoNiZhanPanel/MoNiZhanResultPanel") MoNiZhanResultPanel : public BasePanel {
public:
    void Create(Ref<BattleModel> battle);
};
