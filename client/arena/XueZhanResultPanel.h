#pragma once

#include "client/ui/BasePanel.h"

class BattleModel;

/// The result of a battle of the blood war.
// TODO: show both sides, and close the battle screen.
class TEMPLATE("UI/XueZhanPanel/XueZhanResultPanel") XueZhanResultPanel : public BasePanel {
public:
    void Create(Ref<BattleModel> battle);
};
