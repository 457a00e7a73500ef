/*
 * Shows one talent's level and price and sends the requests that raise it. `ShowTalent` loads the
 * table row, the learned level and the price row into fields, and the raising methods work from
 * these, so it must have returned true before they are called. Neither method changes
 * `skillLevel`; a new level appears when `ShowTalent` runs again.
 */
#include "client/collection/talents/TalentRow.h"

#include "client/collection/skills/SkillLook.h"
#include "client/collection/talents/Talents.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticTianFuLevelUpPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int HighestLevel = 200;
constexpr int LevelsAtOnce = 10;
constexpr const char* Sound = "11_TianFuOpenLevelUp";
}

bool TalentRow::ShowTalent(bool pageIsOpen) {
    staticTianFuVo = Tables().staticTianFuPool->GetStaticDataVo(nowId);
    if (!staticTianFuVo) {
        Log::Error("the talent table has no row " + std::to_string(nowId));
        GetNode()->Active(false);
        return false;
    }
    tianfuVo = Data().tianfuModel->GetTianFuVo(nowId);
    skillLevel = tianfuVo ? tianfuVo->skillLevel : 0;
    txtName->SetText(staticTianFuVo->name);
    icon->SetPicture(SkillLook::Icon(staticTianFuVo->icon, ""));
    AITool::SetImgGrey(GetNode(), !pageIsOpen);
    ShowLevel();
    return true;
}

void TalentRow::ShowLevel() {
    // The row for the present level holds the price of the step up from it. A missing row means
    // that there is no further step: the price shows a dash and `CheckCap` refuses.
    staticTianFuLevelUpVo = Tables().staticTianFuLevelUpPool->GetStaticDataVo(staticTianFuVo->levelUpId, skillLevel);
    txtLevel->SetText(HeroLook::LevelText(skillLevel));
    txtPrice->SetText(staticTianFuLevelUpVo ? std::to_string(staticTianFuLevelUpVo->num) : "-");
    levelUpTip->Active(skillLevel == Data().roleVo->level);
}

std::string TalentRow::AttributeText() {
    // Counts from level 1, as `Talents::ValueAt` does: level 4 passes 3.
    return std::string(Text::Trim(AITool::GetStaticAttribute(staticTianFuVo->skillAttributes, skillLevel - 1)));
}

bool TalentRow::CheckCap() {
    // A true result also promises that `staticTianFuLevelUpVo` is set, which `RaiseOnce` relies on
    // when it reads the price.
    bool below = skillLevel < HighestLevel && staticTianFuLevelUpVo;
    if (!below) Tip(Tr("dishiwupi0176"));
    return below;
}

bool TalentRow::RaiseOnce(std::string atPlayerLevelKey) {
    if (!CheckCap()) return false;
    bool atPlayerLevel = skillLevel >= Data().roleVo->level;
    // The level is tested first, so a player who lacks both level and points is told about the
    // level.
    if (atPlayerLevel || Talents::Points() < staticTianFuLevelUpVo->num) {
        Tip(Tr(atPlayerLevel ? atPlayerLevelKey : "dishiyipi0130"));
        return false;
    }
    AudioManager::instance->PlayYinXiao(Sound);
    Send<TianFuPacket>(nowId, Talents::Raise);
    return true;
}

int TalentRow::RaiseUpToTen() {
    if (!CheckCap()) return 0;
    AudioManager::instance->PlayYinXiao(Sound);
    // A reference into the model: what is taken here lowers `Talents::Points` at once, before the
    // server answers. A second tap can therefore not spend the same points.
    int& points = Data().tianfuModel->hadTianFuDianShu;
    int levels = 0;
    // `skillLevel` stays fixed while `levels` counts the steps, so their sum picks the price row.
    // With a talent at 95 and a player at 100, at most five requests go out.
    for (; levels < LevelsAtOnce && skillLevel + levels < Data().roleVo->level; ++levels) {
        auto cost = Tables().staticTianFuLevelUpPool->GetStaticDataVo(staticTianFuVo->levelUpId, skillLevel + levels);
        // With 10 points and prices of 3, 4 and 5, two steps are paid, 3 points remain and the
        // result is 2.
        if (!cost || points < cost->num) break;
        points -= cost->num;
        Send<TianFuPacket>(nowId, Talents::Raise);
    }
    return levels;
}
