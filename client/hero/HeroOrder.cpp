#include "client/hero/HeroOrder.h"

#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

namespace {
/// Below 0 when the first is worth less.
int CompareWorth(const Ref<HeroVo>& a, const Ref<HeroVo>& b) {
    auto worth = [](const Ref<HeroVo>& hero) {
        return std::tuple(hero->templateId != HeroDefine::Material, HeroLook::ColorOf(hero), hero->star);
    };
    auto first = worth(a), second = worth(b);
    return (first > second) - (first < second);
}
}

int HeroOrder::BestFirst(Ref<HeroVo> a, Ref<HeroVo> b) {
    int order = CompareWorth(b, a);
    return order != 0 ? order : b->templateId - a->templateId;
}

int HeroOrder::CheapestFirst(Ref<HeroVo> a, Ref<HeroVo> b) {
    int order = CompareWorth(a, b);
    return order != 0 ? order : b->templateId - a->templateId;
}
