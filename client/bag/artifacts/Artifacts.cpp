/*
 * Answers what state an artifact is in, from the models and tables, and opens the panel that fits.
 * A hero's artifact is found by the hero's template id, while the main character's state rests on
 * `nowUseId`, which is why `IsActive` and `Open` treat that role apart. `ArtifactBonusNeed` reads
 * a bonus row's requirement once and can then be tested against an artifact.
 */
#include "client/bag/artifacts/Artifacts.h"

#include "client/bag/artifacts/ShenQiInfoPanel.h"
#include "client/bag/artifacts/ShenQiMainPanel.h"
#include "client/bag/artifacts/ShenQiPanel.h"
#include "client/bag/artifacts/ShenQiTaskPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/config/StaticShenQiShuXingPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/SkillDefine.h"
#include "client/hero/info/HeroTypeInfoPanel.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/ShenQiModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

Ref<ShenQiVo> Artifacts::Owned(int id) {
    // Heroes' artifacts are searched before the main character's; the result is null when neither
    // has the id.
    Ref<ShenQiVo> artifact = Data().shenQiModel->GetShenQi(id);
    return artifact ? artifact : Data().shenQiModel->GetMainShenqi(id);
}

bool Artifacts::IsActive(int templateId) {
    if (templateId == HeroDefine::MainRole) return Data().shenQiModel->nowUseId > 0;
    // The artifact alone is not enough: its hero must be owned too.
    return Data().heroModel->HaveHero(templateId) && Data().shenQiModel->GetShenQi(templateId);
}

void Artifacts::Open(int templateId) {
    // An inactive artifact leads to its tasks and an active one to its view. The main character's
    // view is given `nowUseId`, not the template id.
    bool active = IsActive(templateId);
    if (templateId == HeroDefine::MainRole) {
        if (!active) Panels().Create(PANEL_ID::ShenQiTaskMainPanel);
        else if (auto view = Panels().Open<ShenQiMainPanel>()) view->Create(Data().shenQiModel->nowUseId);
    } else if (active) {
        if (auto view = Panels().Open<ShenQiPanel>()) view->Create(templateId);
    } else if (auto tasks = Panels().Open<ShenQiTaskPanel>()) {
        tasks->Create(templateId);
    }
}

bool Artifacts::TasksDone() {
    for (const Ref<Active7Vo>& task : *Data().shenQiModel->tasks) {
        Ref<StaticShenQiTaskVo> row = Tables().staticShenQiTaskPool->GetStaticDataVo(task->id);
        // With a target of 10, 9 is not enough and 10 is. Tasks without a table row are passed
        // over, and an empty list counts as done, so the caller must know that a task is running.
        if (row && task->num < row->target) return false;
    }
    return true;
}

// True when no task is running, or when the artifact that the model names is already there.
bool Artifacts::Waits() { return Data().shenQiModel->id < 1 || Data().shenQiModel->GetShenQi(Data().shenQiModel->id); }

void Artifacts::ShowPicture(Ref<StaticShenQiVo> row, Ref<Image> image) {
    image->SetPicture(ResourceManager::instance->GetPicRes("shenqi/" + row->icon));
    // Takes its size from the picture, so it has to follow `SetPicture`.
    image->MakePixelPerfect();
}

void Artifacts::ShowSkill(Ref<StaticShenQiVo> row, int level, Ref<Image> icon, Ref<Label> text) {
    Ref<StaticSkillVo> skill = Tables().staticSkillPool->GetStaticDataVo(row->skillId);
    // Text and icon keep their old content in this case.
    if (!skill) return Log::Error("the skill table has no row " + std::to_string(row->skillId));
    text->SetText(Plain(SkillDefine::GetSkillDesc(skill, level, 0)));
    icon->SetPicture(ResourceManager::instance->GetSkillIcon(skill->icon));
}

// Turns a backslash with a full-width comma into a plain comma: "50\，60" becomes "50,60".
std::string Artifacts::Plain(std::string text) { return Text::Replace(text, "\\，", ","); }

void Artifacts::OpenInfo(Ref<StaticShenQiVo> row) {
    if (!row) return;
    if (auto info = Panels().Open<ShenQiInfoPanel>()) info->Create(row);
}

void Artifacts::OpenHeroType(int templateId) {
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(templateId);
    if (!hero) return;
    if (auto info = Panels().Open<HeroTypeInfoPanel>()) info->Create(hero);
}

std::string Artifacts::QuestName(int templateId) {
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(templateId);
    // The empty name for an unknown hero tells `ArtifactTasks` to report no quest.
    return hero ? hero->heroName + Tr("zhucheng0021") : "";
}

// The number of entries is the number of slots, but only the first entry is read for kind and
// level: three entries of "2|5" mean kind 2, level 5, 3 slots.
ArtifactBonusNeed::ArtifactBonusNeed(const Ref<StaticShenQiShuXingVo>& row) : slots(row->needShuXing->Count()) {
    if (slots == 0) return;
    std::vector<std::string> fields = Text::Split(row->needShuXing->First(), "|");
    if (fields.size() < 2 || !Number::TryInt(fields[0], kind) || !Number::TryInt(fields[1], level))
        Log::Error("\"" + row->needShuXing->First() + "\" is no need of an artifact bonus");
}

bool ArtifactBonusNeed::MetBy(const Ref<ShenQiVo>& artifact) const {
    return artifact && artifact->IfShuXingAdd(kind, level, slots);
}
