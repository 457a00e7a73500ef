/*
 * Derives what a player may open, how fast and how long he may fight, and what he earns idle, from
 * the shared models and the static tables. Nothing is stored here, so each call reflects the
 * models at that moment. Most limits ask RebirthRow first and fall back to the stage when it gives
 * none.
 */
#include "client/stage/StageRules.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/config/StaticSystemOpenPool.h"
#include "client/config/StaticVipPool.h"
#include "client/config/StaticZhuanShenPool.h"
#include "client/core/forms/VipTool.h"
#include "client/hero/HeroDefine.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/LaoQuVo.h"
#include "client/model/PayModel.h"
#include "client/model/PiFuModel.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"

namespace {
constexpr int ExpSkin = 42;

/// In single precision, so that it comes out as on the server.
int Raised(const std::string& amount, int percent) {
    int base = 0;
    if (!Number::TryInt(amount, base)) Log::Warning("GameLevel: the income \"" + amount + "\" is no number");
    // The division has to be in floating point, as whole numbers would turn 38 / 100 into 0. An
    // amount of "200" with 50 percent gives 300.
    return Number::ToInt((static_cast<float>(percent) / 100 + 1) * static_cast<float>(base));
}
}

// A negative time marks that the stage message is still to come.
bool StageRules::Known() { return Data().fubenModel->lastGuaJiTime >= 0; }
int StageRules::Stage() { return Data().fubenModel->guajiLevel; }
int StageRules::Rebirths() { return Data().zhuanShenModel->zhuanshen; }
bool StageRules::Reborn() { return Rebirths() >= 1; }
bool StageRules::Passed(int stage) { return Stage() > stage || Reborn(); }

Ref<StaticSystemOpenVo> StageRules::GateOf(PANEL_ID panel, int stage) {
    Ref<StaticSystemOpenPool> gates = Tables().staticSystemOpenPool;
    Ref<StaticSystemOpenVo> gate = gates ? gates->GetStaticDataVo(static_cast<int>(panel)) : nullptr;
    if (!gate) return nullptr;
    // A gate that asks for rebirths ignores the stage. Otherwise the stage must lie beyond
    // openLevel: with 20, stage 20 is still locked and 21 passes. A panel without a row has no
    // gate.
    bool passed = gate->zhuansheng > 0 ? Rebirths() >= gate->zhuansheng : Reborn() || stage > gate->openLevel;
    return passed ? nullptr : gate;
}

std::string StageRules::GateText(Ref<StaticSystemOpenVo> gate) {
    return gate->zhuansheng > 0 ? Tr("diwupi0105", gate->zhuansheng) : LockedText(gate->openLevel);
}

bool StageRules::IsOpen(PANEL_ID panel) { return !GateOf(panel); }

Ref<StaticZhuanShenVo> StageRules::RebirthRow() {
    return Reborn() ? Tables().staticZhuanShenPool->GetStaticDataVo(Rebirths()) : nullptr;
}

Ref<StaticGameLevelVo> StageRules::BossRow(int stage) { return Tables().staticGameLevelPool->GetStaticDataVo(stage); }

std::string StageRules::StageLabel(int stage) {
    Ref<StaticGameLevelVo> row = BossRow(stage);
    std::vector<std::string> parts = Text::Split(row ? row->name : "", "-");
    // A name of the form "x-3-7" gives "3-7"; with fewer than three parts, or no row, the plain
    // stage number is shown.
    return parts.size() < 3 ? Number::ToText(stage) : parts[1] + "-" + parts[2];
}

std::string StageRules::LockedText(int stage, std::string feature) {
    return Tr("battle0002", StageLabel(stage)) + (feature.empty() ? "" : " " + feature);
}

bool StageRules::QuickBattlesOpen() { return Stage() > QuickBattleStage; }
// Potions go by openLevel and accept a rebirth instead, while quick battles look at Stage() alone.
bool StageRules::PotionsOpen() { return Data().fubenModel->openLevel > PotionStage || Reborn(); }

int StageRules::SeriesLength() {
    Ref<StaticVipVo> vip = VipTool::GetVip(Data().payModel->rmb);
    return TowerSeriesLength() + (vip ? vip->countsContinuousBattle : 0);
}

int StageRules::TowerSeriesLength() {
    if (Ref<StaticZhuanShenVo> rebirth = RebirthRow()) return rebirth->lianxuNum;
    // Stage 1000 still gives 10, 1001 gives 20 and 2001 gives 30.
    return Stage() <= 1000 ? 10 : Stage() <= 2000 ? 20 : 30;
}

int StageRules::MaxBattleSpeed() {
    if (Ref<StaticZhuanShenVo> rebirth = RebirthRow()) return rebirth->speed;
    // Stage 7 is beyond 2, 4 and 6, so the speed is 1 + 3 = 4.
    return 1 + static_cast<int>(std::ranges::count_if(SpeedStages, [](int stage) { return Stage() > stage; }));
}

int StageRules::MaxScreenSpeed() {
    constexpr int ThirdSpeedStage = 700;
    if (Ref<StaticZhuanShenVo> rebirth = RebirthRow()) return rebirth->speed;
    return Stage() > ThirdSpeedStage ? 3 : 2;
}

int StageRules::RebirthExpBonus() {
    Ref<StaticZhuanShenVo> rebirth = RebirthRow();
    return rebirth && Data().roleVo->level < rebirth->expLevel ? 20 : 0;
}

int StageRules::ReturnExpBonus() { return Data().laoquVo->addExp >= 1 ? 10 : 0; }
int StageRules::SkinExpBonus() { return Data().pifuModel->OwnedPiFu(HeroDefine::MainRole, ExpSkin) ? 8 : 0; }

int StageRules::GoldPerHour(Ref<StaticGameLevelVo> stage) {
    // The flat talent income is added after the percentage and is not raised by it. The stage must
    // not be null.
    return Data().tianfuModel->guajijinbi + Raised(stage->dropGold, Data().tianfuModel->guajijinbi_percent);
}

int StageRules::ExpPerHour(Ref<StaticGameLevelVo> stage) {
    // The bonuses are summed, not multiplied: 20, 10 and 8 make 38 percent.
    return Data().tianfuModel->guajiexp + Raised(stage->dropExp, RebirthExpBonus() + ReturnExpBonus() + SkinExpBonus());
}
