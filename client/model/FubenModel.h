#pragma once

#include "engine/prelude.h"

/// How far the player is on the stage map.
class FubenModel : public Object {
public:
    KEY("openLevel") int openLevel = 1;  // the first stage that is not cleared
    KEY("killJingYingNum") int killJingYingNum = 0;
    KEY("guajiLevel") int guajiLevel = 1;             // where the heroes fight on their own
    KEY("lastGuaJiTime") int64_t lastGuaJiTime = -1;  // when that income was claimed last
    KEY("saodangNum") int saodangNum = 0;             // quick battles today
    KEY("attackTime") int attackTime = 300;           // challenges of one stage today
    KEY("jianBuff") int jianBuff = 0;
    int nowGuaJiLevel = 1;   // `guajiLevel` as the map shows it; gates of features ask this one
    bool openGuaJi = false;  // the income of the time off-line was offered

    /// Message 1008. It may bring new rows for the stage table.
    void Update(Ref<Json> message);

private:
    void ReportMilestone();
    int lastGuaJiLevel = 0;
};
