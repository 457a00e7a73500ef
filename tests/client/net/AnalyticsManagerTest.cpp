/*
 * Checks that a payment is written to local storage when it is added, and that success clears the
 * pending entry but keeps its details.
 */
#include "client/net/AnalyticsManager.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/localStorage.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "tests/client/net/NetTest.h"

using AnalyticsManagerTest = NetTest;

TEST_F(AnalyticsManagerTest, PaymentsAreNotedBeforeTheyStart) {
    Ref<StaticChongZhiPool> shop = game->staticDataPool->staticChongZhiPool = New<StaticChongZhiPool>();
    Ref<StaticChongZhiVo> row = New<StaticChongZhiVo>();
    row->id = 20001;
    row->rmb = 30;
    shop->datapool->Add(row);
    // The role id is part of the storage key: "paylog", then 123, then the record's number 1.
    pool->roleVo->roleId = "123";
    Ref<AnalyticsManager> analytics = AnalyticsManager::instance;
    // None of these may leave a record: the first has no separator, the second names product 5,
    // which the shop lacks, and the third has no number for its product.
    for (const char* order : {"x", "xABCDE5ABCDEy", "xABCDEyABCDEz"}) analytics->AddPayment(order, "IAP");
    EXPECT_EQ(localStorage::getItem("paylog1231"), "");
    analytics->AddPayment("7ABCDE20001ABCDEann", "IAP");
    std::string payment = localStorage::getItem("paylog1231");
    EXPECT_TRUE(payment.starts_with("pay##") && payment.ends_with("#1")) << payment;
    EXPECT_EQ(localStorage::getItem("paylog1231info"), payment + "ABCDEIAPABCDE30");
    analytics->AddPayment("uABCDE5ABCDE20001ABCDE30ABCDE1", "Alipay");
    EXPECT_TRUE(localStorage::getItem("paylog1231info").ends_with("AlipayABCDE30")) << "a user id with the separator";

    pool->payModel->pays->Add(20001);
    analytics->PaySuccess();
    EXPECT_EQ(localStorage::getItem("paylog1231"), "");
    EXPECT_NE(localStorage::getItem("paylog1231info"), "");
}
