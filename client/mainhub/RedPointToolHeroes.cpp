/*
 * Decides the red dots of a single hero and of the whole collection. Methods that take a hero
 * check him for null and his gate first, then compare his levels with the tables and the player's
 * gold, bond points and bag. Methods without a hero walk a table, the formation or all heroes and
 * apply the same private tests or `ZhuZhanCell` to each candidate. The tests for artifacts,
 * awakenings and masteries share one pattern: either nothing runs and a task can begin, or this
 * hero's own task runs and is complete. A task running for another hero blocks the dot.
 */
#include "client/bag/assists/Assists.h"
#include "client/collection/Halls.h"
#include "client/collection/skills/SkillRules.h"
#include "client/config/StaticDataPool.h"
#include "client/hero/HeroGates.h"
#include "client/mainhub/RedPointTool.h"

#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipStrengPool.h"
#include "client/config/StaticHeroDanYaoPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticHeroTuJianPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/config/StaticSkillCostPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/config/StaticTianFuLevelUpPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/config/StaticZhuanShenPool.h"
#include "client/config/StaticZhuanSheng6Pool.h"
#include "client/core/Any.h"
#include "client/hero/HeroDefine.h"
#include "client/model/Active7Vo.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JueXingModel.h"
#include "client/model/PackageModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ShenQiModel.h"
#include "client/model/SkillZhuanJingModel.h"
#include "client/model/TianFuModel.h"
#include "client/model/ZhuZhanModel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"

#include <array>
#include <unordered_set>

namespace {
constexpr int ArtifactStage = 1000;
// The id that the awakening and mastery models hold while no task runs. The artifact model is
// tested for 0 or less instead.
constexpr int NoTaskRuns = -1;

// Missing progress or a missing row counts as not reached, so a task unknown to the tables can
// never complete a set.
bool Reaches(const Ref<Active7Vo>& progress, int taskId) {
    Ref<StaticShenQiTaskVo> row = Tables().staticShenQiTaskPool->GetStaticDataVo(taskId);
    return row && progress && progress->num >= row->target;
}

bool AllDone(const RefList<Active7Vo>& tasks) {
    // Looks for a task that is not done; an empty list therefore counts as complete.
    return !Any(tasks, [](auto& task) { return !Reaches(task, task->id); });
}

bool CanBuySkillLevel(const HeroVo& hero, int costId, int level) {
    // The hero's own level caps his skills: at hero level 10, a skill of level 9 can rise and one
    // of level 10 cannot. This also keeps negative levels away from the table.
    if (level < 0 || level >= hero.level) return false;
    // Costs are stored under the level to be reached, so a skill at 4 reads row 5. No row means no
    // further level.
    Ref<StaticSkillCostVo> cost = Tables().staticSkillCostPool->GetStaticDataVo(costId, level + 1);
    // The player must have more gold than the price: at a price of 500, 500 gold is not enough and
    // 501 is.
    return cost && cost->price < Data().roleVo->gold;
}

bool CanRaise(const HeroVo& hero, const Ref<SkillVo>& skill) {
    // A null skill gives a null row, so the single test of `row` below covers both cases before
    // `skill` is read.
    Ref<StaticSkillVo> row = skill ? Tables().staticSkillPool->GetStaticDataVo(skill->skillId) : nullptr;
    return row && skill->skillLevel < row->maxLevel && CanBuySkillLevel(hero, row->costId, skill->skillLevel);
}

/// None when he has no mastery, or has finished it.
Ref<StaticZhuanSheng6Vo> OpenMastery(const HeroVo& hero) {
    if (Data().skillZhuanJingModel->heros->Contains(hero.templateId)) return nullptr;
    return Tables().staticZhuanSheng6Pool->GetStaticDataVo(hero.templateId);
}

/// It can be begun or finished.
bool ArtifactDue(const StaticShenQiVo& artifact) {
    ShenQiModel& artifacts = *Data().shenQiModel;
    const int templateId = artifact.templateId;
    // With no task running, an artifact can be begun, the main role's only while `nowUseId` is 0.
    // With one running, it must be this artifact, with all tasks done and enough fragments for
    // `jihuoCost`; having exactly that many is enough.
    bool due = artifacts.id <= 0 ? templateId != HeroDefine::MainRole || artifacts.nowUseId == 0
                                 : artifacts.id == templateId && AllDone(artifacts.tasks) &&
                                       Data().roleVo->shenqiSuiPian >= artifact.jihuoCost;
    // Applies to beginning and finishing alike: an artifact already owned or a hero not owned
    // gives no dot.
    return due && !artifacts.GetShenQi(templateId) && Data().heroModel->HaveHero(templateId);
}

bool AwakeningDue(const StaticJueXingVo& awakening) {
    JueXingModel& model = *Data().jueXingModel;
    const int templateId = awakening.heroId;
    bool due = model.id == NoTaskRuns || (model.id == templateId && Reaches(model.task, awakening.taskId));
    // One owned copy of the hero with `pinjie` 3 or more is enough; the other copies do not
    // matter.
    return due && !model.heros->Contains(templateId) &&
           Any(Data().heroModel->cells, [&](auto& hero) { return hero->templateId == templateId && hero->pinjie > 2; });
}
}

bool RedPointTool::LevelUp(Ref<HeroVo> hero) {
    constexpr int ExpItems = 14;
    // A hero may not pass the player: at equal levels the dot is off.
    if (!hero || hero->isMainRole || hero->level >= Data().roleVo->level) return false;
    // Past `guajiLevel` 1000 a player without a rebirth gets no dot, whatever lies in the bag.
    if (Data().fubenModel->guajiLevel > 1000 && StageRules::Rebirths() < 1) return false;
    return Any(Data().packageModel->GetItemByItemType(ExpItems), [](auto& stack) { return stack->num > 0; });
}

Ref<List<bool>> RedPointTool::ShengXingShengJie(Ref<HeroVo> hero) {
    constexpr int StarMaterials = 5, TopStar = 6, TopGrade = 6;
    // Created before the null test, so a missing hero still yields two entries and callers can
    // read both.
    Ref<List<bool>> possible = New<List<bool>>(std::initializer_list<bool>{false, false});
    if (!hero) return possible;
    int sameStar = 0;
    bool twin = false;
    for (const Ref<HeroVo>& spare : *Data().heroModel->cells) {
        // Skips heroes that could serve neither as star material nor as a twin before `IsFree` is
        // asked.
        if (spare->star != hero->star && spare->templateId != hero->templateId) continue;
        // The hero is among the cells himself, so he is left out by his index; otherwise he would
        // count as his own material and twin.
        if (spare->index == hero->index || !Data().heroModel->IsFree(spare, HeroUse::GiveUp)) continue;
        // Adds 1 for a match and 0 otherwise. One spare can count here and as the twin as well.
        sameStar += spare->star == hero->star;
        twin = twin || spare->templateId == hero->templateId;
    }
    // Five others of the same star are needed: a hero of star 4 with five free heroes of star 4
    // passes, with four he does not. At star 6 it ends, and the main role is excluded.
    possible->At(0) = sameStar >= StarMaterials && hero->star < TopStar && !hero->isMainRole;
    // One free copy of the same template is enough, whatever its star. Unlike the star, the grade
    // has no exception for the main role.
    possible->At(1) = twin && hero->pinjie < TopGrade;
    return possible;
}

bool RedPointTool::JiBan(Ref<StaticHeroVo> staticVo, Ref<HeroVo> hero) {
    if (!staticVo || !hero || hero->isMainRole || staticVo->color <= 2) return false;
    const int costs[] = {staticVo->jiban1, staticVo->jiban2, staticVo->jiban3, staticVo->jiban4};
    // The current level is the index of the next cost: level 0 reads `jiban1`, level 3 reads
    // `jiban4`. Level 4 lies past the array, so the range must be tested before the cost is read.
    return hero->jibanLevel >= 0 && hero->jibanLevel < std::ssize(costs) &&
           Data().roleVo->jiban >= costs[hero->jibanLevel];
}

bool RedPointTool::SkillLevelUp(Ref<HeroVo> hero) {
    if (!hero) return false;
    if (Any(hero->skills, [&](auto& skill) { return skill->open && CanRaise(*hero, skill); })) return true;
    Ref<StaticZhuanSheng6Vo> mastery =
        StageRules::Rebirths() >= SkillRules::MasteryRebirths ? OpenMastery(*hero) : nullptr;
    return mastery && CanBuySkillLevel(*hero, mastery->costId, hero->zs6SkillLevel);
}

bool RedPointTool::MainRoleSkill(Ref<HeroVo> hero) {
    // Reads through `hero`, so it may run only after the null test in the return below. A skill
    // that is not found reaches `CanRaise` as null and counts as not raisable.
    auto canRaise = [&](int skillId) { return CanRaise(*hero, hero->GetSkill(skillId)); };
    return hero && StageRules::Passed(HeroGates::SkillStage) &&
           (Any(hero->zhuDongSkills, canRaise) || Any(hero->beiDongSkills, canRaise));
}

bool RedPointTool::SkillZhuanJing(Ref<HeroVo> hero) {
    Ref<StaticZhuanSheng6Vo> mastery =
        hero && StageRules::Rebirths() >= SkillRules::MasteryRebirths ? OpenMastery(*hero) : nullptr;
    if (!mastery) return false;
    SkillZhuanJingModel& model = *Data().skillZhuanJingModel;
    // While no mastery runs, any hero with an open one qualifies and no cost is compared. The bond
    // points are asked for only when his own running mastery has all its tasks done.
    return model.heroId == NoTaskRuns ||
           (model.heroId == hero->templateId && AllDone(model.tasks) && Data().roleVo->jiban >= mastery->costJiBan);
}

bool RedPointTool::ZhuangBeiStrength(Ref<HeroVo> hero) {
    return hero && StageRules::Passed(HeroGates::EquipmentStage) && Any(hero->equips, [](auto& piece) {
               // The price is that of the next level; a piece without such a row has no further
               // step. Locked pieces are skipped, the gold must exceed the price, and the piece
               // must be below the player's level.
               Ref<StaticStrengPriceVo> price = Tables().staticEquipStrengPool->GetStaticDataVo(piece->strengLevel + 1);
               return price && !piece->strengSuo && price->needGold < Data().roleVo->gold &&
                      piece->strengLevel < Data().roleVo->level;
           });
}

/// It takes two fitting pieces in the bag, not one. One walk through the bag serves all slots.
bool RedPointTool::ZhuangBeiUp(Ref<HeroVo> hero) {
    constexpr int OffHand = 8, TwoHanded = 9;
    if (!hero || !StageRules::Passed(HeroGates::EquipmentStage)) return false;
    auto isSlot = [](int slot) { return slot >= 1 && slot <= OffHand; };
    // One entry more than there are slots, so slots 1 to 8 index it directly and entry 0 stays
    // unused.
    std::array<bool, OffHand + 1> taken{};
    for (const Ref<EquipVo>& piece : *hero->equips) {
        Ref<StaticEquipVo> row = piece->GetTemplate();
        // Worn pieces are placed by `warePos`, the slot they occupy, while those in the bag are
        // matched further down by `wareType`.
        if (row && isSlot(row->warePos)) taken[row->warePos] = true;
        // A two-handed piece also blocks the off hand, so nothing is offered for slot 8 while it
        // is worn.
        if (row && row->wareType == TwoHanded) taken[OffHand] = true;
    }
    std::array<int, OffHand + 1> fitting{};
    return Any(Data().equipModel->items, [&](auto& piece) {
        Ref<StaticEquipVo> row = piece->GetTemplate();
        // The count comes last so that only pieces for an empty slot raise it. It is kept per
        // slot: one piece each for slots 2 and 3 gives no dot, a second one for slot 2 does.
        // Two-handed pieces in the bag have type 9, fail `isSlot` and are not counted.
        return row && isSlot(row->wareType) && !taken[row->wareType] && ++fitting[row->wareType] >= 2;
    });
}

bool RedPointTool::DanYao(Ref<HeroVo> hero) {
    // Above player level 49 the dot stays off even if elixirs remain.
    if (!hero || !StageRules::Passed(StageRules::PotionStage) || Data().roleVo->level > 49) return false;
    // The caps follow the hero's level, so an elixir used up to its cap can count again after he
    // levels up.
    Ref<StaticHeroDanYaoVo> caps = Tables().staticHeroDanYaoPool->GetStaticDataVo(hero->level);
    if (!caps) return false;
    const struct {
        int item, added, cap, locked;
    } elixirs[] = {{4000005, hero->addliliang, caps->liliang, hero->suoliliang},
                   {4000006, hero->addzhili, caps->zhili, hero->suozhili},
                   {4000007, hero->addmingjie, caps->mingjie, hero->suomingjie},
                   {4000008, hero->addtizi, caps->tizi, hero->suotizi},
                   {4000020, hero->addrenxing, caps->rengxing, hero->suorenxing}};
    // All three conditions must hold for the same elixir: with 10 added and a cap of 10 it is
    // passed over even if the bag is full of it.
    for (const auto& elixir : elixirs)
        if (elixir.added < elixir.cap && !elixir.locked && Data().packageModel->GetItemByTemplateId(elixir.item))
            return true;
    return false;
}

bool RedPointTool::ShenQi(int templateId) {
    Ref<StaticShenQiVo> artifact = Tables().staticShenQiPool->GetStaticDataVo(templateId);
    // Asked for a single artifact, rows 1 to 3 are judged like the rest; only the overload for all
    // heroes leaves them out.
    return StageRules::Passed(ArtifactStage) && artifact && ArtifactDue(*artifact);
}

/// Rows 1 to 3 are the forms of the main role's artifact.
bool RedPointTool::ShenQi() {
    return StageRules::Passed(ArtifactStage) && Any(Tables().staticShenQiPool->datapool, [](auto& artifact) {
               return (artifact->templateId < 1 || artifact->templateId > 3) && ArtifactDue(*artifact);
           });
}

bool RedPointTool::JueXing(int templateId) {
    Ref<StaticJueXingVo> awakening = Tables().staticJueXingPool->GetStaticDataVo(templateId);
    // Gated by two rebirths, whereas the overload for all heroes asks whether the list panel is
    // open.
    return StageRules::Rebirths() >= 2 && awakening && AwakeningDue(*awakening);
}

bool RedPointTool::JueXing() {
    return StageRules::IsOpen(PANEL_ID::JueXingListPanel) &&
           Any(Tables().staticJueXingPool->datapool, [](auto& awakening) { return AwakeningDue(*awakening); });
}

bool RedPointTool::ZhuZhanCell(int templateId) {
    if (StageRules::Rebirths() < Assists::RebirthsForFirstSlot) return false;
    // The main role needs neither test; any other hero must be awakened and owned.
    if (templateId != HeroDefine::MainRole &&
        !(HeroGates::IsAwakened(templateId) && Data().heroModel->HaveHero(templateId)))
        return false;
    Ref<ZhuZhanVo> assists = Assists::RecordOf(templateId);
    for (int slot = 1; slot <= Assists::Slots; ++slot)
        if (Assists::IsOpen(assists, slot) ? Assists::CanImprove(assists, slot) : Assists::CanUnlock(assists, slot))
            return true;
    // Reached only if no slot gave a reason. The running task belongs to one hero, so its id is
    // compared before `TaskDone` is asked.
    return Data().zhuzhanModel->id == templateId && Assists::TaskDone();
}

bool RedPointTool::ZhuZhanBuZhen() {
    // The formation holds hero indexes, with 0 for an empty place, which is skipped before the
    // lookup.
    return Any(Data().buzhenVo->poses, [](int index) {
        Ref<HeroVo> hero = index != 0 ? Data().heroModel->GetHero(index) : nullptr;
        return hero && ZhuZhanCell(hero->templateId);
    });
}

bool RedPointTool::ZhuZhanZhuCheng() {
    return Any(Tables().staticHeroPool->datapool,
               [](auto& row) { return row->color > 5 && ZhuZhanCell(row->templeteId); });
}

/// Only the first hero outside the formation is looked at.
bool RedPointTool::BuZhen() {
    Ref<List<int>> slots = Data().buzhenVo->poses;
    int partners = 0;
    // Counts the filled places, leaving out 0 for an empty one and index 1. Five partners make the
    // formation full.
    for (int index : *slots) partners += index != 0 && index != 1;
    if (partners > 4) return false;
    RefList<HeroVo> outside = Data().heroModel->GetNoShangZhenHero(true, false, 0);
    if (outside->IsEmpty() || outside->First()->templateId == HeroDefine::Material) return false;
    return Any(slots, [&](int index) {
        Ref<HeroVo> placed = Data().heroModel->GetHero(index);
        return placed && placed->templateId != outside->First()->templateId;
    });
}

bool RedPointTool::TianFu() {
    constexpr int TopLevel = 5;
    TianFuModel& talents = *Data().tianfuModel;
    return Data().fubenModel->guajiLevel > 3 && Any(Tables().staticTianFuPool->datapool, [&](auto& row) {
               // Rows of types 5 and 6 never give a dot, and the others wait for the player's
               // level.
               if (row->type == 5 || row->type == 6 || Data().roleVo->level < row->openHeroLevel) return false;
               Ref<TianFuVo> learned = talents.GetTianFuVo(row->id);
               // The cost is stored under the current level, with 0 for a talent not yet learned:
               // one at level 3 reads row 3. This differs from the skill costs, which are read at
               // the next level.
               auto cost =
                   Tables().staticTianFuLevelUpPool->GetStaticDataVo(row->levelUpId, learned ? learned->skillLevel : 0);
               if (!cost || talents.hadTianFuDianShu < cost->num) return false;
               // A learned talent can rise until level 5; one not learned must be allowed by the
               // model. Either way the points were checked before.
               return learned ? learned->skillLevel < TopLevel : talents.CanOpenTianFu(row->id);
           });
}

bool RedPointTool::ZhuanSheng() {
    const int level = Data().roleVo->level;
    // The row of the coming rebirth: with one done, row 2 is read. Its level applies on top of the
    // general `RebirthLevel`.
    Ref<StaticZhuanShenVo> next = Tables().staticZhuanShenPool->GetStaticDataVo(StageRules::Rebirths() + 1);
    return level >= HeroGates::RebirthLevel && (!next || level >= next->level);
}

bool RedPointTool::TuJian() {
    if (!StageRules::IsOpen(PANEL_ID::HERO_TUJIAN_Panel)) return false;
    // Filled from the halls first, then compared with the heroes, so each hero takes one lookup
    // instead of a walk through all seats.
    std::unordered_set<int> wanted;  // templates with an empty seat
    for (const Ref<HeroTuJianVo>& hall : *Data().heroTuJianGuanModel->cells) {
        Ref<StaticHeroTuJianVo> row = Tables().staticHeroTuJianPool->GetStaticDataVo(hall->id);
        // Advanced halls are left out until the player has enough rebirths, so their empty seats
        // do not ask for heroes.
        if (!row || (row->ifGaoJi && StageRules::Rebirths() < Halls::AdvancedRebirths)) continue;
        for (int seat = 1; seat <= Halls::Seats; ++seat)
            if (Halls::SeatedAt(hall, seat) == 0) wanted.insert(Halls::TemplateAt(row, seat));
    }
    // The seats offer more: heroes whom a formation other than the main one needs.
    return Any(Data().heroModel->cells, [&](auto& hero) {
        // The cheap lookup comes first, so `IsFree` is asked only about heroes for whom a seat is
        // empty.
        return wanted.contains(hero->templateId) && Data().heroModel->IsFree(hero, HeroUse::RaiseLevel);
    });
}
