/*
 * Writes the count to the shared data without checking its range; 0 and -1 both mean that no
 * challenge runs.
 */
#include "client/stage/BossSeries.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"

int BossSeries::Left() { return Data().lianXuTiaoZhanTime; }
void BossSeries::Start(int fights) { Data().lianXuTiaoZhanTime = fights; }
void BossSeries::CountDown() { --Data().lianXuTiaoZhanTime; }
void BossSeries::Cancel() { Data().lianXuTiaoZhanTime = 0; }
void BossSeries::End() { Data().lianXuTiaoZhanTime = -1; }
