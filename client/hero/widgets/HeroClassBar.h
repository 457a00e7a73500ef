#pragma once

#include "client/ui/lists/FilterBar.h"

class StaticHeroVo;

/// Filters heroes by class.
class HeroClassBar : public FilterBar {
public:
    /// Gives a strip everybody and the three classes.
    static void FillClasses(Ref<EndlessScrollView> strip, std::string entry);
    /// Whether a filter lets a hero pass, who may be none.
    static bool Passes(int filter, Ref<StaticHeroVo> hero);
};
