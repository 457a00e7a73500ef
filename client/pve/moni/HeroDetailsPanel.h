#pragma once

#include "client/ui/BasePanel.h"

class StaticEnemyVo;

/// Tells about an enemy's hero.
class HeroDetailsPanel : public BasePanel {
public:
    void Create(Ref<StaticEnemyVo> hero, bool showShuXing);
};
