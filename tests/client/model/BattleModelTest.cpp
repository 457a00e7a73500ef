/*
 * Feeds one battle log in JSON to the battle model, as a received message and directly, and checks
 * that teams, rounds and cells come out readable even where keys are left out. LOG serves the
 * reading, substitute and three-team tests, so a change to it moves numbers in all of them. The
 * remaining test checks which battle results clear delayStart on the shared hero manager.
 */
#include "client/core/constants/BattleTypeDefine.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/model/BattleModel.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "tests/client/model/Messages.h"
#include "tests/client/model/ModelTest.h"

namespace {
using BattleModelTest = ModelTest;

// Some keys are missing here: defencer has no e, and the second cell has neither numIndexs nor
// changeHeros. The tests count on these gaps as much as on the values.
const char* const LOG = R"({"attacker":{"a":"7","b":"Ann","d":1,"e":80000001},"defencer":{"a":"9","b":"Bob","d":2},
    "attackers":[{"a":4,"b":80000001,"c":5000000000,"numIndex":3}],"attackerQqs":[{"b":11}],"attackerHqs":[{"b":12},{"b":11,"p":1}],
    "defencers":[{"a":0,"b":81000001}],"defencerHqs":[{"b":21}],
    "roundMps":[{"round":1,"removeBuffs":[{"camp":2,"pos":0}],"beSkillEfts":[{"skillId":5}],
        "cells":[{"skillId":61000001,"enemys":[{"camp":2,"changeHps":[300],"typeHps":[1]}],"changeHeros":[{"a":1,"b":11,"c":4}],
                  "numIndexs":[3,3],"hps":[70,80]},{"skillId":2,"hps":[1]}]}]})";
}

TEST_F(BattleModelTest, ABattleIsReadWhole) {
    Receive(Messages::Make(Opcodes::RESPONSE_BATTLE_RESULT,
                           std::string(R"({"a":11,"c":1,"d":"1|0|100","battleLog":)") + LOG + "}"));
    Ref<BattleModel> battle = data->battleModels->Last();
    EXPECT_EQ(battle->attacker->templateId, 80000001);
    EXPECT_EQ(battle->defencer->templateId, 0);
    Ref<BattleHero> hero = battle->attacker->GetHero(4);
    // Does not fit in 32 bits, so this fails if the hp is narrowed on the way in.
    EXPECT_EQ(hero->initHp, 5000000000);
    EXPECT_EQ(hero->camp, 1);
    EXPECT_EQ(battle->defencer->houpais->At(0)->camp, 2);
    EXPECT_FALSE(battle->attacker->GetHero(0)) << "substitutes have no place yet";

    ASSERT_EQ(battle->rounds->Count(), 1);
    Ref<BattleLogRound> round = battle->rounds->At(0);
    EXPECT_EQ(round->firstRunBuff->At(0)->camp, 2);
    EXPECT_EQ(round->beSkillEfts->At(0)->skillId, 5);
    Ref<BattleLogCell> cell = round->cells->At(0);
    EXPECT_EQ(cell->enemys->At(0)->changeHps->At(0), 300);
    // The first cell pairs numIndexs [3,3] with hps [70,80]: the first match wins, giving 70, and
    // an index that is not listed gives -1.
    EXPECT_EQ(cell->GetHp(3), 70);
    EXPECT_EQ(cell->GetHp(4), -1);
    // The second cell's message has hps [1] but no numIndexs to pair it with; the list still
    // exists and stays empty.
    EXPECT_EQ(round->cells->At(1)->changeHeros->Count() + round->cells->At(1)->hps->Count(), 0);
}

TEST_F(BattleModelTest, Substitutes) {
    Ref<BattleModel> battle = New<BattleModel>();
    battle->UpdateZhenYing(
        BattleTypeDefine::ZHENYINGZHAN, 2,
        Messages::Make(Opcodes::RESPONSE_BATTLE_RESULT, std::string(R"({"battleLog":)") + LOG + "}")->At("battleLog"));
    EXPECT_EQ(battle->winCamp, 2);
    const struct {
        int camp, templateId;
        bool found;
    } CASES[] = {{1, 11, true}, {1, 12, true}, {1, 21, false}, {2, 21, true}, {0, 11, false}, {3, 21, false}};
    // Camp 1 finds 11 and 12 among the attacker's substitutes, camp 2 finds 21 among the
    // defender's, and camps 0 and 3 find nobody. 11 stands in both attackerQqs and attackerHqs,
    // there with p 1, so a pifuId of 0 tells which list came first.
    for (const auto& c : CASES) {
        Ref<ChangeHeroLog> change = New<ChangeHeroLog>();
        change->camp = c.camp;
        change->templeteId = c.templateId;
        Ref<BattleHero> hero = battle->GetTiBuHero(change);
        ASSERT_EQ(hero != nullptr, c.found) << c.camp << " " << c.templateId;
        if (hero) {
            EXPECT_EQ(hero->templeteId, c.templateId);
            EXPECT_EQ(hero->pifuId, 0) << "the front row comes first";
        }
    }
    std::string types;
    // ShowTiBu takes no argument and goes by battleType, so the field itself is the loop counter.
    for (battle->battleType = 1; battle->battleType < 20; ++battle->battleType)
        if (battle->ShowTiBu()) types += std::to_string(battle->battleType) + " ";
    EXPECT_EQ(types, "11 12 15 ");
}

TEST_F(BattleModelTest, NewHeroesWaitForTheChallengedBoss) {
    const struct {
        int type, operate;
        bool waits;
    } CASES[] = {{1, 2, false}, {1, 1, true}, {3, 2, true}};
    for (const auto& c : CASES) {
        // The manager is a singleton and keeps its flag between cases; set anew, it shows what
        // this message alone did.
        HeroFirstGetManager::Instance()->delayStart = true;
        Ref<Json> message = Messages::Make(Opcodes::RESPONSE_BATTLE_RESULT);
        message->Set("a", c.type);
        message->Set("operate", c.operate);
        Receive(message);
        EXPECT_EQ(HeroFirstGetManager::Instance()->delayStart, c.waits) << c.type << " " << c.operate;
    }
}

TEST_F(BattleModelTest, FightsOfThreeTeams) {
    // a gives the battleType, c with d the first battle and its winner, g with h the third. The
    // second battle's keys are absent, so battle2 has to stay null.
    std::string keys = std::string(R"({"a":15,"b":2,"c":)") + LOG + R"(,"d":1,"g":)" + LOG + R"(,"h":2,"i":30})";
    Receive(Messages::Make(Opcodes::RESPONSE_ZHENYINGZHAN_BATTLE, keys));
    Receive(Messages::Make(Opcodes::RESPONSE_WEIMIANZHAN_BATTLE, keys));
    EXPECT_EQ(data->weiMianZhanModel->weiMianBattle->jifen, 30);
    for (const Ref<TeamBattles>& fight : {Ref<TeamBattles>(data->zhenYingModel->zhenYingBattle),
                                          Ref<TeamBattles>(data->weiMianZhanModel->weiMianBattle)}) {
        EXPECT_EQ(fight->battle1->winCamp, 1);
        EXPECT_EQ(fight->battle1->battleType, 15);
        EXPECT_FALSE(fight->battle2);
        EXPECT_EQ(fight->battle3->winCamp, 2);
        EXPECT_EQ(fight->battle3->attacker->roleName, "Ann");
    }
}
