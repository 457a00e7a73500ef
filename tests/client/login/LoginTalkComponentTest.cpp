/*
 * Starts the game with a stored talk index and checks which entry of the talk table speaks, how
 * its line grows on the label, and what a touch does before and after the line is complete.
 */
#include "client/config/StaticDataPool.h"
#include "client/login/LoginTalkComponent.h"

#include "client/config/StaticLoginTalkPool.h"
#include "client/core/localStorage.h"
#include "client/prelude.h"
#include "engine/figure/Figure.h"
#include "tests/client/login/StartTest.h"

TEST_F(StartTest, AnotherHeroTalksEachTime) {
    Ref<StaticLoginTalkPool> heroes;
    // Stored before StartGame, because the entry has been chosen by the time that returns.
    localStorage::setItem("loginTalkIndex", "2");
    StartGame();
    Ref<LoginTalkComponent> talk = Panels().GetNode()->Parent()->GetFirstBelow<LoginTalkComponent>();
    heroes = Tables().staticLoginTalkPool;
    ASSERT_GT(heroes->datapool->Count(), 3);
    EXPECT_EQ(talk->staticVo, heroes->datapool->At(2));
    EXPECT_TRUE(talk->anim->picture);
    EXPECT_EQ(talk->anim->Playing(), "animation");

    // The notice is closed: he speaks by himself, letter by letter. Touches count again when he is done.
    EXPECT_TRUE(talk->talking);
    const std::string line = talk->nowStr;
    EXPECT_TRUE(line.starts_with(talk->txtDesc->GetText()));
    EXPECT_LT(talk->txtDesc->GetText().size(), line.size());
    // A touch in the middle of a line must leave the same line in place.
    talk->BtnClick(talk->btnHero);
    EXPECT_EQ(talk->nowStr, line);
    EXPECT_TRUE(Until([&] { return talk->clickable; }, 30));
    EXPECT_EQ(talk->txtDesc->GetText(), line);
    talk->BtnClick(talk->btnHero);
    EXPECT_NE(talk->nowStr, line);

    struct Case {
        int stored, hero, next;
    };
    int count = heroes->datapool->Count();
    // With 10 entries, stored 9 gives entry 9 and stores 10; stored 10 starts over with entry 0
    // and stores 1; stored 14 also gives entry 0, but stores 15.
    for (const Case& test : {Case{count - 1, count - 1, count}, {count, 0, 1}, {count + 4, 0, count + 5}}) {
        localStorage::setItem("loginTalkIndex", std::to_string(test.stored));
        talk->Init();
        EXPECT_EQ(talk->staticVo, heroes->datapool->At(test.hero));
        EXPECT_EQ(localStorage::getItem("loginTalkIndex"), std::to_string(test.next));
    }
}
