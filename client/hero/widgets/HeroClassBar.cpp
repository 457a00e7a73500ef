/*
 * Offers the filter entries for everybody and three classes, and decides which heroes pass the
 * chosen one.
 */
#include "client/hero/widgets/HeroClassBar.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/HeroDefine.h"
#include "client/ui/lists/EndlessScrollView.h"

void HeroClassBar::FillClasses(Ref<EndlessScrollView> strip, std::string entry) {
    Fill(strip, entry,
         New<List<int>>(std::initializer_list<int>{All, HeroDefine::TypeAttack, HeroDefine::TypeSupport,
                                                   HeroDefine::TypeDefence}));
}

bool HeroClassBar::Passes(int filter, Ref<StaticHeroVo> hero) {
    // Everybody's filter passes even a missing hero, while a class filter rejects it.
    return filter == All || (hero && hero->type == filter);
}
