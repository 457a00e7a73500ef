/*
 * Answers questions about talents by joining the learned ones with the rows of the talent table.
 */
#include "client/model/TianFuModel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

Ref<TianFuVo> TianFuModel::GetTianFuVo(int id) {
    return tianfus->Find([&](auto& talent) { return talent->skillId == id; });
}

bool TianFuModel::ContainType(int type) {
    return bool(tianfus->Find([&](auto& talent) {
        auto row = Tables().staticTianFuPool->GetStaticDataVo(talent->skillId);
        return row && row->type == type;
    }));
}

bool TianFuModel::CanOpenTianFu(int id) {
    auto row = Tables().staticTianFuPool->GetStaticDataVo(id);
    if (!row) return false;
    // These rows skip the level and talent checks below. Types 5 and 6 are open even with "-1|-1",
    // as this test comes first.
    if (row->type == 5 || row->type == 6 || row->qianzStr == "0|0") return true;
    if (row->qianzStr == "-1|-1") return false;
    Ref<HeroVo> mainRole = Data().heroModel->GetMainRole();
    if (!mainRole || mainRole->level < row->openHeroLevel) return false;
    // Both lists run in parallel: entry `i` of one is the talent needed, entry `i` of the other
    // its lowest level. One that is missing or too low closes the talent.
    for (int i = 0; i < row->qianzId->Count(); ++i) {
        Ref<TianFuVo> needed = GetTianFuVo(row->qianzId->At(i));
        if (!needed || needed->skillLevel < row->qianzLevel->At(i)) return false;
    }
    return true;
}
