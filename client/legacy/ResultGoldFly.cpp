/*
 * Rolls a label up by random steps, each between the last number and the target, and shows the
 * exact target once totalTime is over.
 */
#include "client/legacy/ResultGoldFly.h"

void ResultGoldFly::Create(int goldNum) {
    startTime = originTime = Clock::Time();
    nowNum = 0;
    toNum = goldNum;
}

void ResultGoldFly::OnFrame() {
    float now = Clock::Time();
    if (now - originTime >= totalTime) return txtGoldNum->SetText(std::to_string(toNum));
    if (now - startTime <= changeTime) return;
    txtGoldNum->SetText(std::to_string(nowNum));
    nowNum = Random::Int(nowNum, toNum);
    startTime = now;
}
