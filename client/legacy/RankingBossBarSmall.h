#pragma once

#include "client/ui/lists/SelfScrollBar.h"

/// A row for short boss rankings that templates fill by themselves.
class RankingBossBarSmall : public SelfScrollBar {};
