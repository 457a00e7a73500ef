/*
 * Answers questions about talents from the player's model and the static tables, and keeps no
 * state of its own. Screens use it for prices, for what opens a page and for what a talent gives.
 * The longest path is `MissingSteps`, which walks the prerequisites through `AppendChain`, turns
 * their order round and lists the levels still to be bought.
 */
#include "client/collection/talents/Talents.h"

#include "client/config/SkillAttributeVo.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/config/StaticTianFuLevelUpPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"

int Talents::Points() { return Data().tianfuModel->hadTianFuDianShu; }

int Talents::LevelOf(int id) {
    Ref<TianFuVo> learned = Data().tianfuModel->GetTianFuVo(id);
    return learned ? learned->skillLevel : 0;
}

int Talents::Price(Ref<StaticHeroTianFuVo> talent, int level) {
    auto cost = Tables().staticTianFuLevelUpPool->GetStaticDataVo(talent->levelUpId, level);
    return cost ? cost->num : 0;
}

bool Talents::AttributesAreOpen() { return StageRules::Rebirths() > 0 || Data().roleVo->level >= AttributesLevel; }

bool Talents::FormationIsOpen() { return StageRules::Rebirths() >= FormationRebirths; }

bool Talents::MainRoleReaches(Ref<StaticHeroTianFuVo> talent) {
    Ref<HeroVo> mainRole = Data().heroModel->GetMainRole();
    // Without a main character the requirement counts as not met.
    return mainRole && mainRole->level >= talent->openHeroLevel;
}

Ref<StaticSkillVo> Talents::SkillOf(Ref<StaticHeroTianFuVo> talent) {
    return talent->openSkillId != 0 ? Tables().staticSkillPool->GetStaticDataVo(talent->openSkillId) : nullptr;
}

Ref<SkillAttributeVo> Talents::AttributeOf(Ref<StaticHeroTianFuVo> talent) {
    return talent->skillAttributes->IsEmpty() ? nullptr : talent->skillAttributes->First();
}

float Talents::ValueAt(Ref<StaticHeroTianFuVo> talent, int level) {
    Ref<SkillAttributeVo> attribute = AttributeOf(talent);
    // Level 1 gives the start value itself, and each further level adds one growth: start 10 and
    // growth 2.5 make 17.5 at level 4.
    return attribute ? attribute->startValue + attribute->growValue * static_cast<float>(level - 1) : 0;
}

namespace {
/// `path` holds the talents that led here: a table that runs in a circle ends where it meets one of them again.
void AppendSteps(int id, List<int>& chain, List<int>& path) {
    Ref<StaticHeroTianFuVo> talent = Tables().staticTianFuPool->GetStaticDataVo(id);
    // A talent above the player's level adds no prerequisites of its own, though its caller has
    // already put its id in the chain.
    if (!talent || Data().roleVo->level < talent->openLevel) return;
    path.Add(id);
    for (int needed : *talent->qianzId) {
        if (needed <= 0 || path.Contains(needed)) continue;
        // Added before its own prerequisites: if A needs B and C, and both need D, the chain for A
        // is B, D, C, D.
        chain.Add(needed);
        AppendSteps(needed, chain, path);
    }
    // Only the talents on the present branch may block a step. If the id stayed, D in the example
    // above would be left out under C.
    path.Remove(id);
}
}

void Talents::AppendChain(int id, Ref<List<int>> chain) { AppendSteps(id, *chain, *New<List<int>>()); }

RefList<StaticHeroTianFuVo> Talents::MissingSteps(int id) {
    Ref<List<int>> chain = NewList();
    AppendChain(id, chain);
    // The chain names a talent before what it needs, while buying goes the other way: B, D, C, D
    // becomes D, C, D, B.
    chain->Reverse();
    RefList<StaticHeroTianFuVo> steps = NewList();
    // A prerequisite at level 3 adds two entries, one at level 5 none. Ids without a table row are
    // passed over.
    for (int needed : *chain)
        if (Ref<StaticHeroTianFuVo> talent = Tables().staticTianFuPool->GetStaticDataVo(needed))
            for (int level = std::max(LevelOf(needed), 0); level < TreeLevels; ++level) steps->Add(talent);
    return steps;
}
