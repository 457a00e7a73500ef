/*
 * Answers what the assist screens ask about an owner's slots: which are open, who may go in and
 * what he adds. The answers come from the shared models and static tables. The slot checks rest on
 * taskProgress, and for the main character RecordOf works it out from rebirths and level, so fetch
 * a record through RecordOf before passing it to them.
 */
#include "client/bag/assists/Assists.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/core/Any.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"

namespace {
constexpr int NoTask = -1;
constexpr int LevelForSecondSlot = 100, LevelForThirdSlot = 150;

int MainRoleProgress() {
    // Rebirths win over level: four of them give progress 3, which opens all four slots.
    if (StageRules::Rebirths() >= Assists::RebirthsForLastSlot) return Assists::Slots - 1;
    const int level = Data().roleVo->level;
    // Each comparison adds 0 or 1: level 120 gives 1 and so slots 1 and 2, level 150 gives 2 and
    // slot 3 as well.
    return (level >= LevelForSecondSlot) + (level >= LevelForThirdSlot);
}

Ref<AttributeVo> AttributeOf(const Ref<StaticZhuZhanVo>& row, int slot) {
    RefList<AttributeVo> attributes = row->GetAttByPos(slot);
    return attributes && !attributes->IsEmpty() ? attributes->First() : nullptr;
}
}

Ref<ZhuZhanVo> Assists::RecordOf(int ownerId) {
    Ref<ZhuZhanVo> record = Data().zhuzhanModel->GetZuZhan(ownerId);
    if (!record) {
        record = New<ZhuZhanVo>();
        record->heroTemplateId = ownerId;
    }
    // Worked out again on each call, so a new level counts from the next RecordOf.
    if (ownerId == HeroDefine::MainRole && StageRules::Rebirths() >= RebirthsForFirstSlot)
        record->taskProgress = MainRoleProgress();
    return record;
}

// With progress 1, slots 1 and 2 are open and slot 3 is the next to open.
bool Assists::IsOpen(Ref<ZhuZhanVo> record, int slot) { return record->taskProgress >= slot - 1; }

bool Assists::IsNextToOpen(Ref<ZhuZhanVo> record, int slot) { return record->taskProgress == slot - 2; }

bool Assists::CanUnlock(Ref<ZhuZhanVo> record, int slot) {
    return record->heroTemplateId != HeroDefine::MainRole && Data().zhuzhanModel->id == NoTask &&
           IsNextToOpen(record, slot) && (slot < Slots || StageRules::Rebirths() >= RebirthsForLastSlot);
}

bool Assists::TaskRunsFor(Ref<ZhuZhanVo> record, int slot) {
    // The model's id names the owner only; which slot the task opens follows from his progress.
    return Data().zhuzhanModel->id == record->heroTemplateId && IsNextToOpen(record, slot);
}

bool Assists::TaskDone() {
    // ZhuZhanCell asks this only while TaskRunsFor holds, so the task is read without a null test.
    Ref<Active7Vo> task = Data().zhuzhanModel->task;
    Ref<StaticShenQiTaskVo> row = Tables().staticShenQiTaskPool->GetStaticDataVo(task->id);
    return row && task->num >= row->target;
}

bool Assists::IsCandidate(Ref<HeroVo> hero, int ownerId) {
    return HeroLook::ColorOf(hero) >= HeroDefine::ColorSS && hero->templateId != ownerId &&
           Data().heroModel->IsFree(hero, HeroUse::Assist);
}

bool Assists::CanImprove(Ref<ZhuZhanVo> record, int slot) {
    Ref<HeroVo> placed = record->GetHeroVoByPos(slot);
    Ref<StaticZhuZhanVo> row = Tables().staticZhuZhanPool->GetStaticDataVo(record->heroTemplateId);
    // Stays 0 for an empty slot, where a candidate has to be above ColorS and nothing more.
    const int exclusive = placed && row ? ExclusiveOf(row, slot) : 0;
    const bool bestPlaced = placed && placed->templateId == exclusive;
    const int toBeat = std::max(HeroDefine::ColorS, placed ? HeroLook::ColorOf(placed) : 0);
    return Any(Data().heroModel->cells, [&](const Ref<HeroVo>& hero) {
        // The exclusive hero counts even if his colour is no higher than that of the hero placed.
        // Once he is placed himself, only a higher colour counts.
        return (HeroLook::ColorOf(hero->templateId) > toBeat || (!bestPlaced && hero->templateId == exclusive)) &&
               IsCandidate(hero, record->heroTemplateId);
    });
}

int Assists::ExclusiveOf(Ref<StaticZhuZhanVo> row, int slot) {
    // Slots count from 1 and the list from 0, so slot 2 reads index 1.
    return slot >= 1 && slot <= row->zhuanshuID->Count() ? row->zhuanshuID->At(slot - 1) : 0;
}

int Assists::ExclusivesPlaced(Ref<ZhuZhanVo> record, Ref<StaticZhuZhanVo> row) {
    int count = 0;
    for (int slot = 1; slot <= Slots; ++slot) {
        Ref<HeroVo> hero = record->GetHeroVoByPos(slot);
        if (hero && hero->templateId == ExclusiveOf(row, slot)) ++count;
    }
    return count;
}

int Assists::PercentOf(Ref<StaticZhuZhanVo> row, int slot, Ref<HeroVo> hero) {
    // Tested before the colour, so an exclusive SS hero gets zhuanshuPercent and not ssPercent.
    if (hero->templateId == ExclusiveOf(row, slot)) return row->zhuanshuPercent;
    switch (HeroLook::ColorOf(hero)) {
        case HeroDefine::ColorSS: return row->ssPercent;
        case HeroDefine::ColorSSS: return row->sssPercent;
        default: return 100;
    }
}

std::string Assists::AttributeName(Ref<StaticZhuZhanVo> row, int slot) {
    Ref<AttributeVo> attribute = AttributeOf(row, slot);
    return attribute ? AITool::GetAttributeDesc(attribute->attLogic) : "";
}

int Assists::Amount(Ref<StaticZhuZhanVo> row, int slot, int percent) {
    Ref<AttributeVo> attribute = AttributeOf(row, slot);
    // The product comes before the division: 15 at 150 percent is 2250 / 100, so 22.
    return attribute ? static_cast<int>(attribute->attValue * percent / 100) : 0;
}

std::string Assists::BonusText(Ref<StaticZhuZhanVo> row, int slot, int percent, std::string separator) {
    std::string name = Text::Replace(AttributeName(row, slot), Tr("dishiwupi0084"), "");
    return name + separator + "+" + std::to_string(Amount(row, slot, percent)) + "%";
}

void Assists::ShowTemplate(Ref<HeroIcon> icon, int templateId) {
    HeroLook::ShowTemplate(icon, templateId);
    icon->HideInfo();
}
