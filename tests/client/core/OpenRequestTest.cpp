#include "client/core/OpenRequest.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "tests/client/ClientTest.h"

using OpenRequestTest = ClientTest;

TEST_F(OpenRequestTest, ALostAnswerBlocksForSecondsWhateverTheServersClockDoes) {
    Data().SetServerTime(1700000000000);
    OpenRequest claim;
    EXPECT_TRUE(claim.TryOpen());
    EXPECT_FALSE(claim.TryOpen());
    Data().SetServerTime(1600000000000);
    Seconds(2.9f);
    EXPECT_TRUE(claim.IsOpen());
    Seconds(0.2f);
    EXPECT_TRUE(claim.TryOpen());
    claim.Close();
    EXPECT_TRUE(claim.TryOpen());
}
