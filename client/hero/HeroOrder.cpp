/*
 * Builds the list orders of heroes from small key functions, each of which turns one property into
 * an int. Compare goes through an order's keys from left to right and lets the first difference
 * decide, while Least turns a key round. Some keys read the player's data instead of the hero, so
 * the same two heroes can change places when that data changes.
 */
#include "client/hero/HeroOrder.h"

#include "client/hero/HeroDefine.h"
#include "client/hero/HeroGates.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/prelude.h"

namespace {
// The yes-or-no keys become 1 or 0, so IsMaterial puts the material hero first and
// Least<IsMaterial> puts him last.
int IsMaterial(const HeroVo& hero) { return hero.templateId == HeroDefine::Material; }
int IsMainRole(const HeroVo& hero) { return hero.isMainRole; }
int IsAwakened(const HeroVo& hero) { return HeroGates::IsAwakened(hero.templateId); }
int IsAppointed(const HeroVo& hero) { return Data().zuDuiModel->heroTemplateIds->Contains(hero.templateId); }
int Quality(const HeroVo& hero) { return HeroLook::ColorOf(hero.templateId); }
int Grade(const HeroVo& hero) { return hero.pinjie; }
int Stars(const HeroVo& hero) { return hero.star; }
int Level(const HeroVo& hero) { return hero.level; }
int Power(const HeroVo& hero) { return hero.zhanli; }
int TemplateId(const HeroVo& hero) { return hero.templateId; }

template <int (*key)(const HeroVo&)>
int Least(const HeroVo& hero) {
    // Qualities 3 and 5 become -3 and -5; -3 is the greater, so quality 3 comes first.
    return -key(hero);
}

/// The greater key comes first. No key is looked up behind the one that decides.
template <class... Keys>
int Compare(const Ref<HeroVo>& a, const Ref<HeroVo>& b, Keys... keys) {
    int order = 0;
    // The fold over || stops at the first difference that is not 0. With equal qualities and stars
    // of 4 for a and 6 for b, order becomes 6 - 4 = 2, so b comes first and TemplateId is not
    // read.
    static_cast<void>(((order = keys(*b) - keys(*a)) || ...));
    return order;
}
}

int HeroOrder::BestFirst(Ref<HeroVo> a, Ref<HeroVo> b) {
    return Compare(a, b, Least<IsMaterial>, Quality, Stars, TemplateId);
}

int HeroOrder::CheapestFirst(Ref<HeroVo> a, Ref<HeroVo> b) {
    return Compare(a, b, IsMaterial, Least<Quality>, Least<Stars>, TemplateId);
}

int HeroOrder::LeastGrownFirst(Ref<HeroVo> a, Ref<HeroVo> b) {
    return Compare(a, b, Least<Quality>, Least<Grade>, Least<Stars>, TemplateId);
}

int HeroOrder::ReadiestFirst(Ref<HeroVo> a, Ref<HeroVo> b) {
    return Compare(a, b, Least<IsMaterial>, Quality, IsAwakened, Grade, Stars, Level, TemplateId);
}

int HeroOrder::MainRoleFirst(Ref<HeroVo> a, Ref<HeroVo> b) {
    return Compare(a, b, IsMainRole, Least<IsMaterial>, Quality, Stars, TemplateId);
}

int HeroOrder::AppointedFirst(Ref<HeroVo> a, Ref<HeroVo> b) {
    return Compare(a, b, IsAppointed, Quality, Stars, TemplateId);
}

// Equal power gives 0, so the order of such heroes is left to the sort.
int HeroOrder::StrongestFirst(Ref<HeroVo> a, Ref<HeroVo> b) { return Compare(a, b, Power); }

int HeroOrder::HighestGradeFirst(Ref<HeroVo> a, Ref<HeroVo> b) { return Compare(a, b, Grade, Power); }

int HeroOrder::MostStarsFirst(Ref<HeroVo> a, Ref<HeroVo> b) { return Compare(a, b, Stars, Power); }
