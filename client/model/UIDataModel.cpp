/*
 * Keeps what panels share while the game runs: line-ups, chosen heroes, battle settings and
 * blocked players. Battle speed and the blacklist are also stored on the device under keys of the
 * player, so the role must be known before they are read or written.
 */
#include "client/model/UIDataModel.h"

#include "client/battle/BattlePanel.h"
#include "client/core/PlayerKey.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ParamData.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

namespace {
std::string BattleSpeedKey() { return Data().roleVo->roleId + "nowBattleSpeed"; }
std::string BlackListKey() { return "blacklist" + PlayerKey(""); }

/// The stored names stand between bars. No name has a line break, so that takes the place of a bar within one.
std::string WithoutBars(const std::string& name) { return Text::Replace(name, "|", "\n"); }
}

UIDataModel::UIDataModel()
    : nowSelectNormalParam(New<ParamData>()),
      tanSuoSelectHero(New<List<RefList<HeroVo>>>()),
      xuezhanShouFaData(EmptySlots(6)),
      xuezhanQianPaiData(EmptySlots(5)),
      xuezhanHouPaiData(EmptySlots(5)),
      zhenYingZhanFirstData(EmptySlots(0)),
      zhenYingZhanSecondData(EmptySlots(0)),
      zhenYingZhanThirdData(EmptySlots(0)),
      weiMianZhanRank1Data(EmptySlots(0)),
      weiMianZhanRank2Data(EmptySlots(0)),
      weiMianZhanRank3Data(EmptySlots(0)),
      yuanzhengBuZhenData(EmptySlots(6)) {
    // The three teams exist from the start, so panels can fill them without creating lists.
    for (int team = 0; team < 3; ++team) tanSuoSelectHero->Add(New<List<Ref<HeroVo>>>());
}

Ref<UIDataModel::Formation> UIDataModel::EmptySlots(int count) {
    Ref<Formation> slots = New<Formation>();
    // Each slot exists but holds null: a count of 6 gives slots 0 to 5.
    for (int slot = 0; slot < count; ++slot) slots->Set(slot, nullptr);
    return slots;
}

void UIDataModel::GetNowBattleSpeed() {
    const std::string& roleId = Data().roleVo->roleId;
    constexpr int Fastest = 10;
    // Nothing stored, or no number, means normal speed.
    if (!Number::TryInt(localStorage::getItem(BattleSpeedKey()), nowBattleSpeed)) nowBattleSpeed = 1;
    // The stored text may hold any number; 0 becomes 1 and 50 becomes 10.
    nowBattleSpeed = std::clamp(nowBattleSpeed, 1, Fastest);
    BattlePanel::timeScale(nowBattleSpeed);
    // Nothing is stored for "on".
    showSkillEft = localStorage::getItem(roleId + "#showSkillEft").empty();
    showSkillYinXiao = localStorage::getItem(roleId + "#showSkillYinXiao").empty();
}

void UIDataModel::SetBattleSpeed(int speed) {
    nowBattleSpeed = speed;
    BattlePanel::timeScale(static_cast<float>(speed));
    localStorage::setItem(BattleSpeedKey(), std::to_string(speed));
}

// With 3 as the fastest, the steps go 1, 2, 3 and back to 1; a stored speed above 3 also returns
// to 1.
void UIDataModel::StepBattleSpeed(int fastest) { SetBattleSpeed(nowBattleSpeed < fastest ? nowBattleSpeed + 1 : 1); }

void UIDataModel::LoadBlackList() {
    // Cleared first, so loading again or for another player leaves no old names.
    blackList->Clear();
    for (const std::string& player : Text::Split(localStorage::getItem(BlackListKey()), "|"))
        if (!player.empty()) blackList->Add(Text::Replace(player, "\n", "|"));
}

// Rewrites the whole stored list from memory, so `LoadBlackList` has to run before, or names
// stored earlier are lost.
void UIDataModel::Block(std::string player) {
    if (!blackList->Contains(player)) blackList->Add(player);
    std::string stored;
    // Each name ends with a bar, "a|b" being stored as a, line break, b, bar. The empty piece
    // after the last bar is skipped when loading.
    for (const std::string& blocked : *blackList) stored += WithoutBars(blocked) + "|";
    localStorage::setItem(BlackListKey(), stored);
}
