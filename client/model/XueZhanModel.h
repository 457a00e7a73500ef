#pragma once

#include "client/model/XueZhanBiWuModel.h"

/// The weekly blood war: the player's standing, his three line-ups and the knockout rounds. There is one of the own
/// server and one of all servers, which has the rounds only.
class XueZhanModel : public XueZhanBiWuModel {
public:
    static constexpr int BIWU_ALL = 1;  // the "operate" of a message with all rounds

    KEY_IN(1100, "jifen") int jifen = 0;
    KEY_IN(1100, "winTime") int winTime = 0;
    KEY_IN(1100, "loseTime") int loseTime = 0;
    KEY_IN(1100, "battleTime") int battleTime = 10;  // fights left
    KEY_IN(1100, "linkWinTime") int linkWinTime = 0;
    KEY_IN(1100, "todayReward") bool todayReward = false;
    KEY_IN(1100, "todayAttackTimes") int todayAttackTimes = 0;
    KEY_IN(1100, "saijiBattle") int saijiBattle = 0;
    KEY_IN(1100, "nowState") int nowState = 0;  // 0 protected, 1 at war

    // Heroes of the main, front and rear line-up.
    KEY_IN(1099, "zhenrong") Ref<List<int>> zhenrong = NewList();
    KEY_IN(1099, "qianpai") Ref<List<int>> qianpai = NewList();
    KEY_IN(1099, "houpai") Ref<List<int>> houpai = NewList();
    KEY_IN(1099, "zhenrongZl") int zhenrongZl = 0;
    KEY_IN(1099, "qianpaiZl") int qianpaiZl = 0;
    KEY_IN(1099, "houpaiZl") int houpaiZl = 0;

    int xueZhanType = 0;  // 1 for all servers

    void Update(Ref<Json> message);
    void UpdateBuZhen(Ref<Json> message);
    void UpdateBiWu(Ref<Json> message);
};
