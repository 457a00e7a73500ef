/*
 * Times a long fight from its log to its frames, and then the hero list of the formation editor.
 * The sandbox makes the fight as text, which is parsed once and read into a BattleModel; the
 * battle screen is then created from that model and run at high speed. The model must be filled
 * before the screen uses it. The editor is opened only after the battle screen has been destroyed,
 * so the two do not share a frame.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/battle/BattlePanel.h"
#include "client/battle/BattlePanel2.h"
#include "client/battle/BuZhenPanel.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

namespace {
/// Six against six for 30 rounds, in which everybody casts at all the others.
constexpr const char* LongFight = R"(
    local message = battle.message(BATTLE.sparring, battle.fight(battle.player(), battle.player()))
    local function part(camp, pos, amounts)
        return {camp = camp, pos = pos, typeBuffs = {}, changeBuffs = {}, changeHps = amounts or {},
                typeHps = amounts and {1} or {}, fangtan = false}
    end
    for _, side in ipairs {message.battleLog.attackers, message.battleLog.defencers} do
        for _, fighter in ipairs(side) do set(fighter, {c = 1000000000, f = 1000000000}) end
    end
    message.battleLog.roundMps = filled(30, function(round)
        return {round = round, removeBuffs = {}, beSkillEfts = {}, cells = filled(12, function(turn)
            local camp = turn % 2 + 1
            return {attacker = part(camp, (turn - 1) // 2), target = part(3 - camp, 0), skillId = 62600001, selfs = {},
                    enemys = filled(6, function(slot) return part(3 - camp, slot - 1, {123456}) end)}
        end)}
    end)
    return message)";
}

void BenchBattle() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");
    // Parsing stays outside the timing, so only the model's reading is measured. The log has 30
    // rounds of 12 turns, which makes 360 casts, and each names six enemies, which makes 2,160
    // entries to read.
    Ref<Json> message = Json::Parse(game.RunInSandbox(LongFight));
    Ref<BattleModel> battle = New<BattleModel>();
    Yardstick::Tell("a log of 30 rounds of area skills is read",
                    Yardstick::Best(10, [&] { battle->UpdateResult(message); }) / 1000, "ms", 8);

    Ref<BattlePanel2> screen = Panels().Open<BattlePanel2>();
    // Two untimed frames between the runs let what the previous one replaced go away, so that its
    // cost does not fall into the next.
    auto settle = [] { Engine::RunFrames(2); };
    Yardstick::Tell("a fight of twelve is set up",
                    Yardstick::Best(
                        10, [&] { screen->Create(battle); }, settle) /
                        1000,
                    "ms", 8);
    // Set only after the setup has been timed, as it matters for the frames alone.
    BattlePanel::timeScale(6);
    constexpr int Frames = 300;
    // Each run covers 300 frames in a row, so a costly frame is spread over its neighbours. A run
    // of 600,000 microseconds, divided by 300 and by 1000, is told as 2 ms.
    Yardstick::Tell("a frame of it at the highest speed, on average",
                    Yardstick::Best(3, [] { Engine::RunFrames(Frames); }) / Frames / 1000, "ms", 4);
    Panels().Destroy(PANEL_ID::BattlePanel2);

    Ref<BuZhenPanel> editor = Panels().Open<BuZhenPanel>();
    editor->Create(0);
    Yardstick::Tell(
        "the formation's list of " + std::to_string(Data().heroModel->cells->Count()) + " heroes is rebuilt",
        Yardstick::Best(
            10, [&] { editor->UpdateHero(); }, settle) /
            1000,
        "ms", 2);
}
