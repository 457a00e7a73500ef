/*
 * Answers questions about a hall from two rows: the static one names each seat's template and
 * bonus, the player's one holds who sits there. The seats table ties the numbered fields of both
 * together, so the methods can loop over seats or index them instead of naming fields. Nothing is
 * stored here; free heroes are looked up in the hero model at each call.
 */
#include "client/collection/Halls.h"

#include "client/config/StaticHeroTuJianPool.h"
#include "client/core/Any.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

namespace {
using Row = StaticHeroTuJianVo;
using Hall = HeroTuJianVo;

struct Seat {
    int Row::*templateId;
    RefList<AttributeVo> Row::*bonus;
    int Hall::*seated;
};
constexpr Seat seats[] = {
    {&Row::heroId1, &Row::att1, &Hall::heroIndex1}, {&Row::heroId2, &Row::att2, &Hall::heroIndex2},
    {&Row::heroId3, &Row::att3, &Hall::heroIndex3}, {&Row::heroId4, &Row::att4, &Hall::heroIndex4},
    {&Row::heroId5, &Row::att5, &Hall::heroIndex5}, {&Row::heroId6, &Row::att6, &Hall::heroIndex6}};

// Seats count from 1 and the table from 0, hence the seat - 1 in the callers, which must ask this
// before they index.
bool Exists(int seat) { return seat >= 1 && seat <= Halls::Seats; }
}

int Halls::TemplateAt(Ref<StaticHeroTuJianVo> row, int seat) {
    return Exists(seat) ? (*row).*seats[seat - 1].templateId : 0;
}

int Halls::SeatedAt(Ref<HeroTuJianVo> hall, int seat) { return Exists(seat) ? (*hall).*seats[seat - 1].seated : 0; }

RefList<AttributeVo> Halls::BonusAt(Ref<StaticHeroTuJianVo> row, int seat) {
    if (!Exists(seat)) return NewList();
    return (*row).*seats[seat - 1].bonus;
}

int Halls::Occupied(Ref<HeroTuJianVo> hall) {
    int occupied = 0;
    // Any index but 0 counts, whether or not the hero matches the seat's template.
    for (const Seat& seat : seats) occupied += (*hall).*seat.seated != 0;
    return occupied;
}

int Halls::Amplification(Ref<StaticHeroTuJianVo> row, Ref<HeroTuJianVo> hall) {
    int occupied = Occupied(hall);
    // The steps add up: 4 or 5 occupied seats give fangda2 + fangda4, 6 give all three, fewer than
    // 2 give 0.
    return (occupied >= 2 ? row->fangda2 : 0) + (occupied >= 4 ? row->fangda4 : 0) + (occupied >= 6 ? row->fangda6 : 0);
}

/// Every seat asks this at every report, so the template is compared first and no list of free heroes is made.
bool Halls::HasCandidate(int templateId) {
    return Any(Data().heroModel->cells, [templateId](const Ref<HeroVo>& hero) {
        return hero->templateId == templateId && Data().heroModel->IsFree(hero, HeroUse::SitInHall);
    });
}

bool Halls::CanFillASeat(Ref<StaticHeroTuJianVo> row, Ref<HeroTuJianVo> hall) {
    for (const Seat& seat : seats)
        if ((*hall).*seat.seated == 0 && HasCandidate((*row).*seat.templateId)) return true;
    return false;
}
