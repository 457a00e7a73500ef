/*
 * Gives incomplete or wrongly typed JSON to the models and expects BadJson, then looks at what was
 * derived from the keys read before the throw.
 */
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/EveryDayTaskModel.h"
#include "client/model/ZuDuiInfoVo.h"
#include "tests/PlayerTest.h"

/// A message is read up to its first bad key, and what was read by then fits together.
class BrokenMessagesTest : public PlayerTest {};

TEST_F(BrokenMessagesTest, AnObjectIsNoEmptyArray) {
    for (const char* message : {R"({"pd":1003,"a":{}})", R"({"pd":1007,"a":0,"b":{}})"})
        EXPECT_THROW(Data().UpdateModels(message), BadJson) << message;
}

TEST_F(BrokenMessagesTest, WhatFollowsFromTheKeysBeforeIsUpToDate) {
    // Zeros are no entries, so only 77 reaches allIndex, and it has to be there although the
    // update throws.
    EXPECT_THROW(Data().buzhenVo->Update(Json::Parse(R"({"buzhen":[0,77,0]})")), BadJson);
    ASSERT_EQ(Data().buzhenVo->allIndex->Count(), 1);
    EXPECT_EQ(Data().buzhenVo->allIndex->First(), 77);

    Ref<ZuDuiInfoVo> team = New<ZuDuiInfoVo>();
    EXPECT_THROW(team->Update(Json::Parse(R"({"a":1,"b":"","c":"","d":0,"e":"7","f":[{"a":"7","b":"ann","c":1,"d":1,
        "e":1,"f":0,"g":0,"h":1,"i":true,"j":0,"k":0,"l":0,"m":0}]})")),
                 BadJson);
    EXPECT_TRUE(team->GetLeader());

    Data().everyDayTaskModel->tip = true;
    // Without its first key the update changes nothing, so tip keeps its value.
    EXPECT_THROW(Data().everyDayTaskModel->Update(Json::MakeObject()), BadJson);
    EXPECT_TRUE(Data().everyDayTaskModel->tip);
}
