/*
 * Picks the advice text for a hero by his class and, from a certain stage on, puts a marker on the
 * place that suits him best. Places 0 to 2 form the front column, 3 to 5 the back.
 */
#include "client/battle/formation/BuZhenGuide.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/HeroDefine.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/prelude.h"

namespace {
constexpr int Front = 0, Back = 3, InColumn = 3;
constexpr int FirstStageWithMarker = 9;

/// A free place of the column, else one whose hero is of the class that does not belong there; -1 without any.
int BestPlace(const RefList<StaticHeroVo>& slots, int column, int misplaced) {
    // A free place wins over a misplaced hero, even one who stands before it. The second loop runs
    // only when the column is full, so it can read each entry.
    for (int pos = column; pos < column + InColumn; ++pos)
        if (!slots->At(pos)) return pos;
    for (int pos = column; pos < column + InColumn; ++pos)
        if (slots->At(pos)->type == misplaced) return pos;
    return -1;
}
}

void BuZhenGuide::Create(Ref<StaticHeroVo> hero, RefList<StaticHeroVo> slots) {
    bool attacks = hero->type == HeroDefine::TypeAttack, defends = hero->type == HeroDefine::TypeDefence;
    txtGuide->SetText(Tr(attacks ? "dishipi0462" : defends ? "dishipi0464" : "dishipi0463"));
    // Attackers get the back column or no marker, defenders the front. Others try the back first:
    // with attackers on 3, 4 and 5 and place 0 free, they are sent to 0.
    int pos = defends ? -1 : BestPlace(slots, Back, HeroDefine::TypeDefence);
    if (pos < 0 && !attacks) pos = BestPlace(slots, Front, HeroDefine::TypeAttack);
    objTuiJianZuo->Active(false);
    objTuiJianYou->Active(false);
    if (pos < 0 || Data().fubenModel->guajiLevel < FirstStageWithMarker) return;
    Ref<Node> marker = pos < Back ? objTuiJianYou : objTuiJianZuo;
    marker->WorldPosition(poses->At(pos)->WorldPosition());
    marker->Active(true);
}
