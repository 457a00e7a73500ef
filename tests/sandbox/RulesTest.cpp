/*
 * Checks the sandbox's Lua rules without a network or a real clock: the fixture is itself the host
 * that receives messages, takes problem reports and tells the time. Ask sends a request as a
 * client would, while Lua runs code inside the rules to prepare or read their state. Both empty
 * sent first, so messages have to be read before the next call. The second half replays battle
 * logs through Referee, and goes through the stage and pack tables from within Lua.
 */
#include "sandbox/Rules.h"

#include "client/model/BattleModel.h"
#include "client/net/Opcodes.h"
#include "engine/storage/Files.h"
#include "tests/GameTest.h"

#include <map>
#include <regex>
#include <set>

namespace {
/// The rules alone, with this test in the place of the connections and the clock.
class RulesTest : public GameTest, public Rules::Host {
public:
    RulesTest() { Restart(); }

    /// As after the program was killed: nothing is written at its end.
    void Restart() { rules.emplace(*this, Engine::GetOptions().content, storage); }

    /// The numbers of the messages that answer it.
    std::vector<int> Ask(int request, const std::string& keys = "") {
        sent.clear();
        // The keys go in behind a comma of their own: request 9000 with the key oprate 1 becomes
        // {"pktId":9000,"oprate":1}, and without keys the object closes after the number.
        rules->Call("request",
                    {"1", FillMarks(R"({"pktId":^1^2})", {request, (keys.empty() ? "" : ",") + keys}), situation});
        return Numbers();
    }
    // Both steps of a login. Ask empties sent, so afterwards it holds the answer to the second
    // step alone.
    void Enter(const std::string& name = "ann") {
        Ask(Opcodes::REQUEST_LOGIN_MSG, R"("userName":")" + name + "\"");
        Ask(Opcodes::REQUEST_LOGIN_WORLD);
    }
    std::string Lua(const std::string& code) {
        sent.clear();
        // Throws when the call brings no value, so broken code in a test ends that test.
        return rules->Call("run", {code}).value();
    }
    std::vector<int> Numbers() const {
        std::vector<int> numbers;
        for (const std::string& text : sent) numbers.push_back(Json::Parse(text)->Int("pd"));
        return numbers;
    }
    std::string FileOf(const std::string& name) const { return storage + "/players/" + name + ".json"; }

    // The connection is ignored, as the tests play on one connection, number 1.
    void SendTo(int, std::string text) override { sent.push_back(std::move(text)); }
    void Report(const std::string& problem) override { reported.push_back(problem); }
    int64_t Now() const override { return now; }
    void SetClock(int64_t utcMillis) override { now = utcMillis; }
    // A problem that a test provokes has to be taken out before its end, or it fails here.
    void TearDown() override { EXPECT_EQ(reported, std::vector<std::string>()); }

    std::string OnlyProblem() {
        EXPECT_EQ(reported.size(), 1u);
        // EXPECT does not stop the test, so an empty list needs an answer of its own before front
        // is called.
        return reported.empty() ? "" : std::exchange(reported, {}).front();
    }

    // Optional, so that Restart can destroy the rules and build new ones in place on the same
    // storage.
    std::optional<Rules> rules;
    std::string situation = "new";
    std::vector<std::string> sent, reported;
    // In milliseconds, and fixed, so that each run starts at the same moment of the same day.
    int64_t now = 1700000000000;
};
}

TEST_F(RulesTest, AReplySendsWhatItChangedInOrder) {
    // The body of a handler and the messages its reply must bring. By default changed state goes
    // out ahead of the success package, and a script can alter that with order, with flush, or by
    // sending a message itself. A payment that cannot be made undoes what the same reply gave
    // before it, as the case with 3|0|1 shows: no role info follows.
    const std::pair<const char*, std::vector<int>> cases[] = {
        {"local gold = role().g", {}},
        {R"(result(give("1|0|5#8|81000043|1#5|4000001|1#6|10000010|1")); state(RESPONSE_BUY_INFO).buyGoldTimes = 1)",
         {Opcodes::RESPONSE_EQUIP, Opcodes::RESPONSE_PACKAGE, Opcodes::RESPONSE_ROLE_HERO_INFO,
          Opcodes::RESPONSE_LAXIANG, Opcodes::RESPONSE_ROLE_INFO, Opcodes::RESPONSE_BUY_INFO,
          Opcodes::RESPONSE_SUCCESS_PACKAGE}},
        {"heroes.remove(2)", {Opcodes::RESPONSE_HERO_REMOVE}},
        {R"(order(RESPONSE_SUCCESS_PACKAGE, RESPONSE_FUBEN); result(give("1|0|5")); send(RESPONSE_FUBEN))",
         {Opcodes::RESPONSE_ROLE_INFO, Opcodes::RESPONSE_SUCCESS_PACKAGE, Opcodes::RESPONSE_FUBEN}},
        {R"(result(""); flush(); give("1|0|5"))", {Opcodes::RESPONSE_SUCCESS_PACKAGE, Opcodes::RESPONSE_ROLE_INFO}},
        {R"(send(RESPONSE_BUY_INFO); give("1|0|5"); pay("3|0|1"))",
         {Opcodes::RESPONSE_BUY_INFO, Opcodes::RESPONSE_SUCCESS_PACKAGE}},
        {R"(pay("1|0|2000#1|0|2000"))", {Opcodes::RESPONSE_SUCCESS_PACKAGE}},
        {R"(pay("1|0|1", -1))", {Opcodes::RESPONSE_SUCCESS_PACKAGE}},
    };
    Enter();
    for (int operation = 0; const auto& [reply, numbers] : cases) {
        const std::string number = std::to_string(++operation);
        // Each case gets its own operation of request 9000, so that one handler does not replace
        // another.
        Lua("on(9000, " + number + ", function() " + reply + " end)");
        std::vector<int> answer = Ask(9000, R"("oprate":)" + number);
        // Which task lists count a new hero is the tables' business.
        auto isTaskList = [](int message) {
            return std::set{Opcodes::RESPONSE_EVERYDAYTASK, Opcodes::RESPONSE_ACTIVE15, Opcodes::RESPONSE_ACTIVE7,
                            Opcodes::RESPONSE_CHENGJIU,     Opcodes::RESPONSE_JIZI,     Opcodes::RESPONSE_ACTIVE30}
                .contains(message);
        };
        // Erasing keeps the rest in place, so the comparison below still checks the order.
        std::erase_if(answer, isTaskList);
        EXPECT_EQ(answer, numbers) << reply;
    }
    // Starts at 2000, and three replies add 5 each. The gift in the reply with the refused payment
    // does not count, nor do the payments of twice 2000 and of a negative number of times.
    EXPECT_EQ(Lua("return role().g"), "2015");
}

TEST_F(RulesTest, LoadingEndsOnceALogin) {
    for (int login = 0; login < 2; ++login) {
        Enter();
        // The first of these requests after a login also ends the loading; the same request again
        // brings its plain answer. The second login must start this over.
        EXPECT_EQ(Ask(Opcodes::REQUEST_WEIMIANZHAN_EMAIL, R"("operate":4)"),
                  std::vector({Opcodes::RESPONSE_WEIMIANZHAN_EMAIL, Opcodes::RESPONSE_STARTPACKET_END}));
        EXPECT_EQ(Ask(Opcodes::REQUEST_WEIMIANZHAN_EMAIL, R"("operate":4)"),
                  std::vector({Opcodes::RESPONSE_WEIMIANZHAN_EMAIL}));
    }
}

TEST_F(RulesTest, AMailIsClaimedOnceAndThenDeleted) {
    Enter();
    EXPECT_EQ(Ask(Opcodes::REQUEST_EMAIL, R"("operate":2,"id":1)"),
              std::vector({Opcodes::RESPONSE_PACKAGE, Opcodes::RESPONSE_ROLE_INFO, Opcodes::RESPONSE_EMAIL,
                           Opcodes::RESPONSE_SUCCESS_PACKAGE}));
    // The second claim brings the success package alone, without goods or a changed mail, and the
    // amount read below is that of a single claim.
    EXPECT_EQ(Ask(Opcodes::REQUEST_EMAIL, R"("operate":2,"id":1)"), std::vector({Opcodes::RESPONSE_SUCCESS_PACKAGE}));
    EXPECT_EQ(Lua("return role().f"), "50");
    EXPECT_EQ(Ask(Opcodes::REQUEST_EMAIL, R"("operate":3,"id":1)"), std::vector({Opcodes::RESPONSE_EMAIL}));
    // The request says operation 3, but its answer carries 2: the two directions number their
    // operations differently.
    EXPECT_EQ(Json::Parse(sent.at(0))->Int("operate"), 2);
}

TEST_F(RulesTest, ASeatInAHallTakesAHeroFromAnyFormationButTheMainOne) {
    Enter();
    // Puts one hero in two places: the first seat of the main formation and the first of formation
    // 7. Lua returns his index, which goes into the request as text.
    const std::string hero = Lua(R"(hall = rows("HeroTuJian")[1]
        local index = heroes.add(hall.hero_1).index
        heroes.formation()[1] = index
        state(RESPONSE_BUZHEN).arys = {{id = 7, poses = {index, 0, 0, 0, 0, 0}}}
        return index)");
    const std::string seat = R"("operate":2,"caoId":1,"id":)" + Lua("return hall.id") + R"(,"heroIndex":)" + hero;
    // Refused while he stands in the main formation, so no state comes with the answer. Once that
    // seat is cleared, the same request puts him in the hall and takes him out of formation 7,
    // where a 0 stays behind.
    EXPECT_EQ(Ask(Opcodes::REQUEST_HERO_TUJIAN, seat), std::vector({Opcodes::RESPONSE_SUCCESS_PACKAGE}));
    Lua("heroes.formation()[1] = 0");
    Ask(Opcodes::REQUEST_HERO_TUJIAN, seat);
    EXPECT_EQ(Lua("return {state(RESPONSE_HERO_TUJIAN).tujians[1].c, heroes.formation(7)[1]}"), "[" + hero + ",0]");
}

TEST_F(RulesTest, AnExplorerWhoAssistsLeavesHisPartyToTheOthers) {
    // Has to be set before Enter, since Ask passes the situation along with the requests of the
    // login.
    situation = "assists";
    Enter();
    // Takes the hero that the first row of ZhuZhan names as its first companion, and sends him
    // exploring together with the main hero, as of an hour ago.
    const std::string explorer =
        Lua("local explorer = find(heroes.all(), {templateId = entries(rows('ZhuZhan')[1].companions)[1][1]}).index "
            "set(state(RESPONSE_TANSUO).als[1], {b = now() - HOUR, c = 100, d = {explorer, heroes.main().index}}) "
            "return explorer");
    Ask(Opcodes::REQUEST_ZUZHAN_HERO, R"("operate":1,"zuzhanId":80600001,"pos":1,"heroIndex":)" + explorer);
    EXPECT_EQ(Lua("return state(RESPONSE_ZUZHAN).zuzhanHeros[1].c[1]"), explorer);
    // The party he left must still answer its own request: b goes from an hour before now to 0.
    Ask(Opcodes::REQUEST_TANSUO, R"("id":1,"operate":2)");
    EXPECT_EQ(Lua("return state(RESPONSE_TANSUO).als[1].b"), "0");
}

TEST_F(RulesTest, ABadRequestCostsOneLineAndChangesNothing) {
    const std::tuple<int, const char*, const char*> cases[] = {
        {Opcodes::REQUEST_EMAIL, R"("operate":2)",
         "request 29/2: features/social.lua:[0-9]+: the request lacks the key id"},
        {9001, R"("rankId":3)", "nothing answers request 9001/3"},
        {9000, "", "Hero has no row 7"},
        {Opcodes::REQUEST_LOGIN_MSG, "", "lacks the key userName"},
    };
    Enter();
    // The handler fails only after it has given 5 and flushed. Neither may show: no message
    // arrives, and the count below is still 2000.
    Lua(R"(on(9000, function() give("1|0|5"); flush(); give("8|7|1") end))");
    for (const auto& [request, keys, problem] : cases) {
        EXPECT_EQ(Ask(request, keys), std::vector<int>());
        // The expected problem is a pattern, so the line inside the Lua file may move. The
        // predicate form prints both texts when they do not match.
        EXPECT_PRED2([](auto text, auto form) { return std::regex_search(text, std::regex(form)); }, OnlyProblem(),
                     problem);
    }
    EXPECT_EQ(Lua("return role().g"), "2000");
}

TEST_F(RulesTest, ADamagedAccountStartsAnewAndOthersLoseNothing) {
    // Used as a path, the second name would lead out of the players folder, to bob.json right in
    // the storage folder. The last check of this test makes sure that no such file appears.
    for (const char* name : {"ann", "../bob"}) {
        Enter(name);
        Lua(R"(give("1|0|7"))");
    }
    // A file cut short, valid JSON of the wrong kind, and an object without an account. All three
    // have to count as damage.
    for (const char* damage : {"{\"1001\":{\"a\":", "[1,2]", "{}"}) {
        Files::Write(FileOf("ann"), damage);
        // Without new rules the account would still be in memory, and the damaged file would not
        // be read.
        Restart();
        Enter("ann");
        EXPECT_NE(OnlyProblem().find("damaged"), std::string::npos);
        EXPECT_EQ(Lua("return role().g"), "2000");
        Enter("../bob");
        // 2000 from the start and the 7 given above, which must outlast each restart and the loss
        // of the other account.
        EXPECT_EQ(Lua("return role().g"), "2007");
    }
    EXPECT_FALSE(Files::Exists(storage + "/bob.json"));
}

TEST_F(RulesTest, TheClockBringsNewDaysTimersAndPushes) {
    Enter();
    // These names are global in Lua, so the later calls can read what the handlers counted.
    Lua(R"(days, pushes, rung = 0, 0, {}
           on_new_day(function(passed) days = days + passed.days end)
           every(3600, function() pushes = pushes + 1 end)
           timer("bell", function(name) append(rung, name) end)
           schedule("bell", 60, "soon"); schedule("bell", 90000, "late")
           state(RESPONSE_BUY_INFO).buyGoldTimes = 2)");
    const char* seen = "return {days, pushes, rung, state(RESPONSE_BUY_INFO).buyGoldTimes}";
    Lua("clock.advance(61)");
    // After 61 seconds the timer set to 60 has rung and sent its note, while the hourly push is
    // not yet due. The numbers are read at once, because the next call of Lua empties sent.
    EXPECT_EQ(Numbers(), std::vector({Opcodes::RESPONSE_NOTE}));
    EXPECT_EQ(Lua(seen), R"([0,0,["soon"],2])");
    // The new day also sets buyGoldTimes back to 0. The timer set to 90000 seconds, which is 25
    // hours, has still to wait.
    Lua("clock.next_day()");
    EXPECT_EQ(Lua(seen), R"([1,1,["soon"],0])");

    rules->Call("close", {"1"});
    now += 3 * 86400000;
    Enter();
    // Three days away make 1 + 3 = 4 days, and the late timer rings at the login. The pushes stay
    // at 1: they do not run for a player who is not connected.
    EXPECT_EQ(Lua(seen), R"([4,1,["soon","late"],0])");
}

TEST_F(RulesTest, IdleFightsDoNotGrowTheAccount) {
    Enter();
    // At the highest level and with this much gold, no number gains a digit.
    Lua(R"(give("14|0|2000000000#1|0|1000000000"))");
    auto fight = [&] { return Ask(Opcodes::REQUEST_FUBEN_WIN, R"("operate":1,"levelId":1,"danci":1)"); };
    EXPECT_EQ(fight().back(), Opcodes::RESPONSE_BATTLE_RESULT);
    const int64_t size = Files::Size(FileOf("ann"));
    // Ten thousand synchronous writes would only test the disk.
    Lua("write = host.write; host.write = function() return true end");
    for (int i = 1; i < 10000; ++i) fight();
    Lua("host.write = write");
    // With the real function back, this fight writes the account again after the 9999 that were
    // not written, so its size now shows whatever they left behind.
    fight();
    EXPECT_LE(Files::Size(FileOf("ann")), size);
}

TEST_F(RulesTest, TimeThatTheRoadPaidIsNoAbsence) {
    constexpr int64_t Minute = 60000;
    Enter();
    // 28 * 12 fights, 5 seconds apart, make 28 minutes on the road.
    for (int i = 0; i < 28 * 12; ++i) {
        now += 5000;
        Ask(Opcodes::REQUEST_FUBEN_WIN, R"("operate":1,"levelId":1,"danci":1)");
    }
    rules->Call("close", {"1"});
    now += Minute;
    Enter();
    // Read straight after the login, before a call of Lua empties sent.
    const std::vector<int> numbers = Numbers();
    const auto stages = std::ranges::find(numbers, Opcodes::RESPONSE_FUBEN);
    ASSERT_NE(stages, numbers.end());
    // Numbers keeps the order of sent, so a position in one is valid in the other. The time told
    // must lie the one minute of absence back; had the road counted too, it would be about 29. The
    // margin is the gap between two fights.
    EXPECT_NEAR(now - Json::Parse(sent[stages - numbers.begin()])->Long("lastGuaJiTime"), Minute, 5000);
    // An hour's absence brings an hour's income, once.
    now += 59 * Minute;
    const int before = std::stoi(Lua("return role().g"));
    // Asked twice, since the second request must bring nothing: paid again, the difference below
    // would be double the hourly amount.
    for (int time = 0; time < 2; ++time) Ask(Opcodes::REQUEST_FUBEN_WIN, R"("operate":5,"levelId":0,"danci":0)");
    EXPECT_NEAR(std::stoi(Lua("return role().g")) - before,
                std::stoi(Lua("return entries(row('GameLevel', 1).idle_spoils)[1][3]")), 5);
}

TEST_F(RulesTest, EverySituationCanBeEntered) {
    // The names come from the rules themselves, so a new situation is tried without a change here.
    Ref<Json> names = Json::Parse(Lua("return situations.all()"));
    for (int i = 0; i < names->Count(); ++i) {
        situation = names->Get(i).Get<std::string>();
        // Each situation starts with a new player, as an account already on disk would bring its
        // own state along.
        Enter("player" + std::to_string(i));
        // Emptied at each turn, so that a problem is blamed on one situation and not on those
        // after it.
        EXPECT_EQ(std::exchange(reported, {}), std::vector<std::string>()) << situation;
    }
    EXPECT_THROW(Lua("become('emperor')"), std::runtime_error);
}

// ---- battle logs

namespace {
/// Follows a log as the replay does, and notes the first thing that does not add up.
class Referee {
public:
    // The set belongs to the caller: each log gets a new Referee, while the kinds of events seen
    // add up over all logs.
    explicit Referee(std::set<std::string>& seen) : seen_(seen) {}

    // Seats the fighters and notes the sums that the log claims, plays the rounds against them,
    // and then looks at what is left. Each change of hit points is taken off a claimed sum, so a
    // claim of 300 that is met by hits of 100 and 200 ends at 0. Returns an empty string when all
    // adds up.
    std::string Judge(const Ref<BattleModel>& battle) {
        for (const Ref<BattleRole>& side : {battle->attacker, battle->defencer}) {
            for (const Ref<BattleHero>& hero : *side->heros) field_[{hero->camp, hero->pos}] = {hero, hero->hp};
            // Those who wait on the bench are counted too, since they may come in later and deal
            // damage of their own. Damage is claimed by each hero, healing by the whole camp.
            for (const auto& list : {side->heros, side->qianpais, side->houpais})
                for (const Ref<BattleHero>& hero : *list) {
                    unexplainedDamage_[hero.Get()] = hero->damage;
                    unexplainedHealing_[hero->camp] += hero->recover;
                    Check(!hero->boss || (hero->pos == 4 && hero->startHp == hero->initHp), "a boss is out of place");
                }
        }
        for (const Ref<BattleLogRound>& round : *battle->rounds) {
            // What happens at the start of a round has no source. Damage there would go to the
            // null entry, which no hero's claim covers, and so be told as a wrong sum.
            for (const Ref<LogHero>& part : *round->firstRunBuff) Apply(part, nullptr);
            for (const Ref<BattleLogCell>& action : *round->cells) Play(battle, action);
        }
        std::map<int, int64_t> left;
        for (const auto& [place, fighter] : field_) left[place.first] += fighter.hp;
        // The camps are 1 and 2, so 3 - winCamp is the loser. Its places must all be down to 0,
        // while the winner needs hit points in at least one.
        Check(left[battle->winCamp] > 0 && left[3 - battle->winCamp] == 0, "the wrong side is down");
        for (const auto& [hero, damage] : unexplainedDamage_) Check(damage == 0, "a damage sum is wrong");
        for (const auto& [camp, healing] : unexplainedHealing_) Check(healing == 0, "a healing sum is wrong");
        return fault_;
    }

private:
    // The hit points are a running count of the Referee's own; those of the hero stay as the log
    // gave them.
    struct Fighter {
        Ref<BattleHero> hero;
        int64_t hp = 0;
    };

    void Check(bool holds, const char* fault) {
        // Later faults often follow from the first, so the first is kept and the replay goes on.
        if (!holds && fault_.empty()) fault_ = fault;
    }
    // Throws for a place that nobody holds, where the index operator would quietly seat an empty
    // fighter.
    Fighter& At(const Ref<LogHero>& part) { return field_.at({part->camp, part->pos}); }

    void Play(const Ref<BattleModel>& battle, const Ref<BattleLogCell>& action) {
        Check(At(action->attacker).hp > 0, "the dead act");
        seen_.insert(action->skillId == 61000001 ? "strike" : "cast");
        // In a counter the first enemy strikes back, so the changes to the acting side are put
        // down to him and not to the attacker.
        const bool counter = !action->enemys->IsEmpty() && action->enemys->First()->fangtan;
        if (counter) seen_.insert("counter");
        for (const Ref<LogHero>& part : *action->selfs)
            Apply(part, At(counter ? action->enemys->First() : action->attacker).hero.Get());
        for (const Ref<LogHero>& part : *action->enemys) Apply(part, At(action->attacker).hero.Get());
        // Comes after the blows, because a place must be down to 0 before a substitute may take
        // it. He brings his own hit points, and his claimed damage was noted in Judge.
        for (const Ref<ChangeHeroLog>& change : *action->changeHeros) {
            Fighter& place = field_.at({change->camp, change->pos});
            Check(place.hp == 0 && battle->ShowTiBu(), "a substitute comes without cause");
            place.hero = battle->GetTiBuHero(change);
            place.hp = place.hero->hp;
            seen_.insert("substitute");
        }
    }

    void Apply(const Ref<LogHero>& part, BattleHero* source) {
        Fighter& fighter = At(part);
        // Asked once for the whole part: a fighter may fall to 0 inside it and still receive a
        // later change there, such as DEAD_HUIFU.
        Check(fighter.hp > 0, "the dead are aimed at");
        Check(part->typeBuffs->Count() == part->changeBuffs->Count(), "buff lists differ in length");
        for (int operation : *part->typeBuffs) seen_.insert("buff " + std::to_string(operation));
        // typeHps and changeHps run side by side: entry i of one gives the kind, entry i of the
        // other the amount.
        for (int i = 0; i < part->typeHps->Count(); ++i) {
            const int kind = part->typeHps->At(i);
            const int64_t amount = part->changeHps->At(i);
            // Two kinds raise the hit points and all others lower them. Amounts are never
            // negative, so the kind alone gives the direction.
            const bool heals = kind == LogHero::HPCHANGE_HUIFU || kind == LogHero::DEAD_HUIFU;
            seen_.insert("change " + std::to_string(kind));
            fighter.hp += heals ? amount : -amount;
            (heals ? unexplainedHealing_[part->camp] : unexplainedDamage_[source]) -= amount;
            // Checked after each change and not just at the end. A fighter with 30 left cannot
            // lose 50: the log has to say 30, or the count falls below 0.
            Check(amount >= 0 && fighter.hp >= 0 && fighter.hp <= fighter.hero->initHp, "hit points leave their range");
        }
    }

    std::set<std::string>& seen_;
    // By camp and position, so that a substitute takes over the entry of the one he replaces.
    std::map<std::pair<int, int>, Fighter> field_;
    std::map<BattleHero*, int64_t> unexplainedDamage_;
    std::map<int, int64_t> unexplainedHealing_;
    std::string fault_;
};
}

TEST_F(RulesTest, AThousandLogsOfAllTypesAddUp) {
    std::set<std::string> seen;
    // 1008 is 56 rounds through 18 types.
    for (int number = 0; number < 1008; ++number) {
        // 0, 1 and 2 become types 1, 2 and 3, while 3 to 17 become 5 to 19.
        const int type = number % 18 + (number % 18 < 3 ? 1 : 2);  // there is no type 4
        // Changes after each round of types, so each type is played with no set winner, with 1 and
        // with 2. For 0 the script gets nil, and the side that wins is not checked against a wish.
        const int winner = number / 18 % 3;
        Ref<Json> message = Json::Parse(Lua("return battle.sample(" + std::to_string(type) +
                                            ", {winner = " + (winner ? std::to_string(winner) : "nil") + "})"));
        Ref<BattleModel> battle = New<BattleModel>();
        battle->UpdateZhenYing(message->Int("a"), message->Int("c"), message->At("battleLog"));
        ASSERT_EQ(Referee(seen).Judge(battle), "") << "log " << number << " of type " << type;
        ASSERT_TRUE(!winner || battle->winCamp == winner);
        Object::FreeUnused();
    }
    // Compared as a whole: a missing entry means that the logs did not exercise that kind, and an
    // extra one has to be added here on purpose.
    EXPECT_EQ(seen, (std::set<std::string>{"strike", "cast", "counter", "substitute", "buff 1", "buff 4", "change 1",
                                           "change 2", "change 3", "change 4", "change 5"}));
}

TEST_F(RulesTest, TheStrongerSideMostlyWinsUnlessAScriptSaysOtherwise) {
    // Lets each of the first 50 fight the member ten ranks further down, and counts the wins. The
    // function is global, so that both calls below find it.
    Lua(R"(function wins()
               local all = cast.all()
               return #filter(slice(all, 1, 50), function(member)
                   return battle.fight(cast.side(member), cast.side(all[member.rank + 10])).won
               end)
           end)");
    // Five upsets in fifty are allowed, as chance has a part in a fight. When the script forces a
    // defeat, none of them may be won.
    EXPECT_GE(std::stoi(Lua("return wins()")), 45);
    EXPECT_EQ(Lua("battle.force('lose') return wins()"), "0");
}

TEST_F(RulesTest, ANewPlayerBeatsTheFirstBosses) {
    Enter();
    // The answers are not looked at: a lost fight would not move the stage on, so seven wins from
    // stage 1 show as stage 8.
    for (int stage = 1; stage <= 7; ++stage) Ask(Opcodes::REQUEST_FUBEN_WIN, R"("operate":2)");
    EXPECT_EQ(Lua("return player.stage()"), "8");
}

TEST_F(RulesTest, StagesHaveNoGapAndTheirSpoilsCanBeGiven) {
    Enter();
    // Returns the first stage that lacks a row with fight 4 or has fewer than two rows, together
    // with its number of rebirths; null means none. Every seventh stage also gives its boss's
    // spoils, and goods that do not exist would raise an error there.
    EXPECT_EQ(Lua(R"(for rebirths = 0, 8 do
                         for stage = 1, rebirths == 0 and 1700 or row("ZhuanShen", rebirths).stage do
                             local all = filter(rows("GameLevel", stage), {rebirths = rebirths})
                             local boss = find(all, {fight = 4})
                             if not boss or #all < 2 then return {stage, rebirths} end
                             if stage % 7 == 0 then give(boss.spoils) end
                         end
                     end)"),
              "null");
}

TEST_F(RulesTest, NoPackHoldsLessThanACheaperOne) {
    Enter();
    // Puts its own function in the place of result, so that crediting a product shows the goods it
    // brings, and restores it afterwards. Packs with a single kind of goods are left out. A pack
    // is at fault if another costs the same or less and holds at least as much of everything: 5 of
    // a thing for 30 next to 6 of it for 20. The count above 50 makes sure that there was
    // something to compare.
    EXPECT_EQ(Lua(R"(local packs, faults, tell = {}, {}, result
                     for _, product in ipairs(rows("ChongZhi")) do
                         result = function(goods)
                             local pack, kinds = {id = product.id, price = product.price, goods = {}}, 0
                             for _, entry in ipairs(entries(goods)) do
                                 local key = entry[1] .. "|" .. entry[2]
                                 kinds = kinds + (pack.goods[key] and 0 or 1)
                                 pack.goods[key] = (pack.goods[key] or 0) + entry[3]
                             end
                             if kinds > 1 then append(packs, pack) end
                         end
                         payments.credit(product.id)
                     end
                     result = tell
                     local function holds_less(pack, other)
                         for key, amount in pairs(pack.goods) do
                             if amount > (other.goods[key] or 0) then return false end
                         end
                         return pack ~= other and pack.price >= other.price
                     end
                     for _, pack in ipairs(packs) do
                         local better = find(packs, function(other) return holds_less(pack, other) end)
                         if better then append(faults, {pack.id, better.id}) end
                     end
                     return {#packs > 50, faults})"),
              "[true,[]]");
}

TEST_F(RulesTest, AGiftPackGivesWhatItLists) {
    Enter();
    // Catches result in the same way, here to compare the goods with the contents in the table as
    // text, so order and amounts must match exactly. The kind tells the purchase from other
    // results that a payment sets off.
    EXPECT_EQ(Lua(R"(local faults, tell = {}, result
                     for _, pack in ipairs(rows("ChuFaLiBao")) do
                         result = function(goods, _, kind)
                             local bought = kind == RESPONSE_CHONGZHI -- and no achievement that this brings
                             if bought and goods ~= pack.contents then append(faults, {pack.id, goods}) end
                         end
                         payments.credit(pack.product)
                     end
                     result = tell
                     return faults)"),
              "[]");
}

/// The client asks at once for every pack that a victory earns and that it has not been told of.
TEST_F(RulesTest, VictoriesOnTheRoadBringOneOfferAtATime) {
    Enter();
    // Plays the client after a victory: sets the stage count, finds the packs whose trigger is
    // reached and which the state does not yet hold, and asks for them one by one. It returns the
    // list as it was before the asking, so the effect of the answers shows in the next call.
    auto offers = [&](int won) {
        const std::string ids = Lua(R"(
            local won, asked = )" + std::to_string(won) +
                                    R"(, {}
            count(TASK.stage, 1, won)
            for _, pack in ipairs(rows("ChuFaLiBao")) do
                local trigger, stage = table.unpack(pieces(pack.trigger))
                if contains({1, 14, 19, 20}, trigger) and won >= stage and not contains(state(RESPONSE_CHUFALIBAO).a, pack.id) then
                    append(asked, pack.id)
                end
            end
            return asked)");
        Ref<Json> asked = Json::Parse(ids);
        for (int i = 0; i < asked->Count(); ++i)
            Ask(Opcodes::REQUEST_CHUFALIBAO, R"("id":)" + std::to_string(asked->Get(i).Get<int>()));
        return ids;
    };
    std::string all = offers(8);  // which shows videos
    for (int won = 9; won <= 40; ++won) all += offers(won);
    // All 33 lists from 8 to 40 have to be empty: with the brackets taken out, nothing may be
    // left.
    EXPECT_EQ(std::regex_replace(all, std::regex(R"(\[\])"), ""), "");
    for (const char* expected : {"[1001,1002,1003,1004]", "[1011,1012,1013,1014,1015,1016,1017]", "[1]"}) {
        // The number of victories is 41 in all three passes, so it is the 20 minutes that let the
        // next group come. The call with 42 follows without a wait and must find nothing more to
        // ask for.
        now += 20 * 60000;
        EXPECT_EQ(offers(41), expected);
        EXPECT_EQ(offers(42), "[]");
    }
}
