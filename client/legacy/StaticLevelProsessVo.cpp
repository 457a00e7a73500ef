/*
 * Builds a stage from two texts. The first gives the way's ends and the boss; the second is cut at
 * "$" into monsters and each of these at "|" into parts, which the monster's constructor reads by
 * place.
 */
#include "client/legacy/StaticLevelProsessVo.h"

#include "client/config/CellForms.h"

StaticLevelMonsterVo::StaticLevelMonsterVo(Ref<List<std::string>> parts) {
    flashTime = Number::ParseInt(parts->At(0));
    monsterId = Number::ParseInt(parts->At(1));
    px = Number::ParseInt(parts->At(2));
    py = Number::ParseInt(parts->At(3));
    // The eighth part is optional; without it the rate stays 100.
    if (parts->Count() > 7) rate = Number::ParseInt(parts->At(7));
    // "0" in the fifth place means no reward and overrides a rate read above, so this has to come
    // second. Otherwise seven parts are needed: "5|1001|30|40|2|7|1|50" gives the reward "2|7|1"
    // at rate 50.
    if (parts->At(4) == "0") rate = 0;
    else reward = parts->At(4) + "|" + parts->At(5) + "|" + parts->At(6);
}

StaticLevelProsessVo::StaticLevelProsessVo(Ref<List<std::string>> fields) {
    plx = Number::ParseInt(Cell::PieceOf(fields->At(0), 0));
    prx = Number::ParseInt(Cell::PieceOf(fields->At(0), 1));
    bossId = Number::ParseInt(Cell::PieceOf(fields->At(0), 2));
    Cell::ForPieces(fields->At(1), '$', [&](std::string_view monster) {
        Ref<List<std::string>> parts = NewList();
        Cell::ForPieces(monster, '|', [&](std::string_view part) { parts->Add(std::string(part)); });
        monsters->Add(New<StaticLevelMonsterVo>(parts));
    });
}
