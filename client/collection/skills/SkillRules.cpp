/*
 * Holds the prices, limits and requests shared by the skill and mastery views. Prices come from
 * the cost table by cost id and level, and pass through the talent discount before they are shown
 * or compared in a refusal. The dot tests use the list price instead. Resetting takes two steps:
 * AskReset puts the question, and its callback is expected to call SendReset.
 */
#include "client/collection/skills/SkillRules.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticSkillCostPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"

namespace {
constexpr int ResetOperation = 6;
constexpr int RefundPercent = 90;

int ListPrice(int costId, int level) {
    Ref<StaticSkillCostVo> cost = Tables().staticSkillCostPool->GetStaticDataVo(costId, level);
    // A level without a row costs 0.
    return cost ? cost->price : 0;
}

int Discounted(int64_t gold) {
    float share = 1 - static_cast<float>(Data().tianfuModel->upskill_goldprice_percent) / 100;
    // Capped before the cast, since the sum is 64 bits wide and the result only 32. A discount of
    // 25 percent turns 300 into 225.
    return static_cast<int>(std::min<int64_t>(Number::ToLong(share * static_cast<float>(gold)), INT32_MAX));
}
}

// The table lists the price under the level to be reached, so a skill at level 3 pays the row of
// level 4.
int SkillRules::NextPrice(int costId, int level) { return Discounted(ListPrice(costId, level + 1)); }

int SkillRules::OneKeyPrice(int costId, int level, int heroLevel) {
    int64_t gold = Data().roleVo->gold, total = 0;
    for (int next = level + 1; next <= heroLevel; ++next) {
        int price = ListPrice(costId, next);
        // Stops at the first level that the gold does not cover. From level 3 with hero level 6,
        // prices of 100, 200 and 300 and 350 gold, the total stays at 300 for two levels.
        if (total + price > gold) break;
        total += price;
    }
    return Discounted(total);
}

bool SkillRules::IsWorthADot(int costId, int level, int heroLevel) {
    // A mastery that is not active has level -1 and fails the first test.
    return level >= 0 && level < heroLevel && ListPrice(costId, level + 1) < Data().roleVo->gold;
}

bool SkillRules::IsWorthADot(Ref<HeroVo> hero, Ref<SkillVo> skill) {
    Ref<StaticSkillVo> row = RowOf(skill);
    // Two ceilings apply, the skill's own maximum and the hero's level. The row is tested first,
    // since it is null when there is no skill.
    return row && skill->skillLevel < row->maxLevel && IsWorthADot(row->costId, skill->skillLevel, hero->level);
}

Ref<StaticSkillVo> SkillRules::RowOf(Ref<SkillVo> skill) {
    if (!skill) return nullptr;
    Ref<StaticSkillVo> row = Tables().staticSkillPool->GetStaticDataVo(skill->skillId);
    if (!row) Log::Error("the skill table has no row " + std::to_string(skill->skillId));
    return row;
}

int SkillRules::CastRate(Ref<SkillVo> skill) {
    Ref<StaticSkillVo> row = skill ? Tables().staticSkillPool->GetStaticDataVo(skill->skillId) : nullptr;
    // A base of 20 that grows by 2 gives 30 at level 5. No skill or no row adds nothing, so
    // callers can sum over empty slots.
    return row ? row->skillCastRate + row->grow_skillCastRate * skill->skillLevel : 0;
}

Ref<List<int>> SkillRules::SlotsFor(Ref<HeroVo> hero, int chufaType) {
    if (chufaType == Active) return hero->zhuDongSkills;
    // Passive skills and auras share one list. Any other kind gets null, which callers must check.
    if (chufaType == Passive || chufaType == Aura) return hero->beiDongSkills;
    return nullptr;
}

void SkillRules::AskReset(int skillId, Callback<void(Value)> ok) {
    // The percentage only fills in the text; the skill id is what the callback receives.
    Confirm(Tr("dishiwupi0181", RefundPercent), ok, skillId);
}

void SkillRules::SendReset(Ref<HeroVo> hero, int skillId) {
    Send<SkillCostPacket>(hero->index, skillId, ResetOperation);
}
