/*
 * Turns experience into levels and fed heroes into experience, using the rows of the static
 * experience table.
 */
#include "client/hero/growth/HeroExp.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticExpPool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

namespace {
/// Of what a fed hero's levels cost.
constexpr float ReturnedShare = 0.6f;

/// By quality, from 1.
constexpr int StaticExpVo::*baseColumns[] = {&StaticExpVo::exp1, &StaticExpVo::exp2, &StaticExpVo::exp3,
                                             &StaticExpVo::exp4, &StaticExpVo::exp5, &StaticExpVo::exp6,
                                             &StaticExpVo::exp7};

// A level without a row needs 0, which LevelsGained() takes as the end of the count.
int Need(int level) {
    Ref<StaticExpVo> row = Tables().staticExpPool->GetStaticDataVo(level);
    return row ? row->heroExp : 0;
}

// The row is that of the receiving hero's level; the fed hero picks the column, so quality 3 reads
// exp3.
int BaseWorth(const Ref<HeroVo>& fed, int level) {
    Ref<StaticExpVo> row = Tables().staticExpPool->GetStaticDataVo(level);
    if (!row) return 0;
    if (fed->templateId == HeroDefine::Material) return row->expMid;
    int color = HeroLook::ColorOf(fed);
    return color >= 1 && color <= std::ssize(baseColumns) ? (*row).*baseColumns[color - 1] : 0;
}
}

// If levels 10 and 11 need 100 and 150 and level 12 needs 200, a total of 260 gains 2 levels and
// leaves 10.
int HeroExp::LevelsGained(int level, int64_t total) {
    int gained = 0;
    for (; level + gained < LastCountedLevel; ++gained) {
        int need = Need(level + gained);
        if (need <= 0 || total < need) return gained;
        total -= need;
    }
    int64_t need = Need(LastCountedLevel);
    if (need <= 0 || total <= 0) return gained;
    // The cap at half the int range leaves room to add the current level without overflow.
    return static_cast<int>(std::min<int64_t>(gained + total / need, INT32_MAX / 2));
}

int64_t HeroExp::MissingTo(Ref<HeroVo> hero, int level) {
    // His own experience counts: with 40 at level 3 and needs of 100 and 120, level 5 is 180 away.
    int64_t missing = -hero->exp;
    for (int step = hero->level; step < level; ++step) missing += Need(step);
    return missing;
}

int64_t HeroExp::Worth(Ref<HeroVo> fed, int level) {
    int64_t worth = int64_t{BaseWorth(fed, level)} + fed->exp;
    for (int step = 1; step < fed->level; ++step)
        worth += Number::ToInt(ReturnedShare * static_cast<float>(Need(step)));
    return worth;
}
