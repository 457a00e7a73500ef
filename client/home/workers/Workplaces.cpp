/*
 * Works out from the tables which level opens a place, whether one is free and what a hero adds
 * there. WithTable chooses a building's table and Level the matching level of the player's home;
 * both treat the farm like the house. The farm therefore has its own branch where its places or
 * its yield are counted.
 */
#include "client/home/workers/Workplaces.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanChongWuPool.h"
#include "client/config/StaticJiaYuanFeiQiuPool.h"
#include "client/config/StaticJiaYuanNongTianPool.h"
#include "client/config/StaticJiaYuanZhuWuPool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/home/Home.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/JiaYuanModel.h"
#include "client/prelude.h"

namespace {
/// Calls with the building's table.
template <class Use>
auto WithTable(int building, Use use) {
    // The callable is compiled for three table types and must return the same type for each.
    switch (building) {
        case Home::MONUMENT: return use(*Tables().staticJiaYuanFeiQiuPool);
        case Home::PET: return use(*Tables().staticJiaYuanChongWuPool);
        default: return use(*Tables().staticJiaYuanZhuWuPool);
    }
}

template <class Row>
float BonusBy(const Ref<Row>& row, const HeroVo& hero, int color) {
    if (!row) return 0;
    // The sum is in ten-thousandths. With levelAdd 20 at level 50, jieAdd 100 at pinjie 3 and
    // colorAdd 200 at color 4 it is 1000 + 300 + 800 = 2100, so the bonus is 0.21.
    return (row->levelAdd * static_cast<float>(hero.level) + row->jieAdd * static_cast<float>(hero.pinjie) +
            row->colorAdd * static_cast<float>(color)) /
           10000;
}
}

int Workplaces::Level(int building) {
    Ref<JiaYuanModel> home = Data().jiaYuanModel;
    return building == Home::MONUMENT ? home->feiqiuLevel
           : building == Home::PET    ? home->chongwuLevel
                                      : home->homeLevel;
}

int Workplaces::OpeningLevel(int building, int place) {
    // Fields count from 0, so field 0 needs the level that gives one field. Other places count
    // from 1 and go in unchanged.
    if (building == Home::FARM) return Tables().staticJiaYuanZhuWuPool->GetLevelByNongTianNum(place + 1);
    return WithTable(building, [place](auto& levels) { return levels.GetLevelByWorkNum(place); });
}

bool Workplaces::HasFree(int building) {
    int taken = Data().jiaYuanModel->GetHuoBanByType(building)->Count();
    return WithTable(building, [&](auto& levels) {
        auto row = levels.GetStaticDataVo(Level(building));
        // Checked at compile time, so that the lambda also fits tables whose rows have no
        // nongtianNum.
        if constexpr (requires { row->nongtianNum; })
            if (row && building == Home::FARM) return taken < row->nongtianNum;
        // Without a row for the level nothing is free. Three workers in three places are full.
        return row && taken < row->heroNum;
    });
}

float Workplaces::Bonus(int building, Ref<HeroVo> hero) {
    int color = HeroLook::ColorOf(hero);
    // All fields pay alike, whatever their level.
    if (building == Home::FARM) return BonusBy(Tables().staticJiaYuanNongTianPool->GetStaticDataVo(1), *hero, color);
    return WithTable(building,
                     [&](auto& levels) { return BonusBy(levels.GetStaticDataVo(Level(building)), *hero, color); });
}
