/*
 * Writes the caption of the filter's hero class into both labels. The caption is looked up by
 * `pos`, and a value that is not in the table leaves both labels as they were.
 */
#include "client/bag/artifacts/ShenQiHeroPosBar.h"

#include "client/hero/HeroDefine.h"
#include "client/prelude.h"

namespace {
// Pairs a filter value with a text key, so the values need not be consecutive or in order.
constexpr std::pair<int, const char*> captions[] = {{FilterBar::All, "beibao0005"},
                                                    {HeroDefine::TypeAttack, "dishisanpi0029"},
                                                    {HeroDefine::TypeSupport, "tianfu0003"},
                                                    {HeroDefine::TypeDefence, "jineng0004"}};
}

void ShenQiHeroPosBar::ShowView() {
    for (const auto& [type, key] : captions) {
        if (type != pos) continue;
        txtPos->SetText(Tr(key));
        txtPos1->SetText(Tr(key));
    }
}
