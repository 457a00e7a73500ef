#pragma once

#include "client/model/XueZhanBiWuModel.h"

/// The weekly blood war: the player's standing, his three line-ups and the knockout rounds. There is one of the own
/// server and one of all servers, which has the rounds only.
class XueZhanModel : public XueZhanBiWuModel {
public:
    static constexpr int BIWU_ALL = 1;  // the "operate" of a message with all rounds

    KEY_IN(RESPONSE_XUEZHAN, "jifen") int jifen = 0;
    KEY_IN(RESPONSE_XUEZHAN, "winTime") int winTime = 0;
    KEY_IN(RESPONSE_XUEZHAN, "loseTime") int loseTime = 0;
    KEY_IN(RESPONSE_XUEZHAN, "battleTime") int battleTime = 10;  // fights left
    KEY_IN(RESPONSE_XUEZHAN, "linkWinTime") int linkWinTime = 0;
    KEY_IN(RESPONSE_XUEZHAN, "todayReward") bool todayReward = false;
    KEY_IN(RESPONSE_XUEZHAN, "todayAttackTimes") int todayAttackTimes = 0;
    KEY_IN(RESPONSE_XUEZHAN, "saijiBattle") int saijiBattle = 0;
    KEY_IN(RESPONSE_XUEZHAN, "nowState") int nowState = 0;  // 0 protected, 1 at war

    // Heroes of the main, front and rear line-up.
    KEY_IN(RESPONSE_XUEZHAN_BUZHEN, "zhenrong") Ref<List<int>> zhenrong = NewList();
    KEY_IN(RESPONSE_XUEZHAN_BUZHEN, "qianpai") Ref<List<int>> qianpai = NewList();
    KEY_IN(RESPONSE_XUEZHAN_BUZHEN, "houpai") Ref<List<int>> houpai = NewList();
    KEY_IN(RESPONSE_XUEZHAN_BUZHEN, "zhenrongZl") int zhenrongZl = 0;
    KEY_IN(RESPONSE_XUEZHAN_BUZHEN, "qianpaiZl") int qianpaiZl = 0;
    KEY_IN(RESPONSE_XUEZHAN_BUZHEN, "houpaiZl") int houpaiZl = 0;

    int xueZhanType = 0;  // 1 for all servers

    void Update(Ref<Json> message);
    void UpdateBuZhen(Ref<Json> message);
    void UpdateBiWu(Ref<Json> message);
};
