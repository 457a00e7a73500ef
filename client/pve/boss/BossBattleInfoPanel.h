#pragma once

#include "client/ui/BasePanel.h"

/// The rules of the world boss; its template says it all.
class PANEL(BossBattleInfoPanel, "UI/BossBattle/BossBattleInfoPanel") BossBattleInfoPanel : public BasePanel {};
