/*
 * Names the numbers 1 to 19 for kinds of battles, with 4 left out. The server sends these numbers,
 * so a value cannot change on this side alone.
 */
#pragma once

/// The kinds of battles that the server tells.
class BattleTypeDefine {
public:
    static constexpr int FUBEN = 1;  // the stage map
    static constexpr int EVERYDAY_FUBEN = 2;
    static constexpr int WUJIN = 3;
    static constexpr int JJC = 5;
    static constexpr int BOSS = 6;
    static constexpr int TESHUFUBEN = 7;
    static constexpr int BOSSHUODONG = 8;
    static constexpr int LAXIANGFUBEN = 9;
    static constexpr int QIECUO = 10;
    static constexpr int XUEZHAN = 11;
    // A kind apart from XUEZHAN: code meant for both has to test both numbers.
    static constexpr int XUEZHAN_BIWU = 12;
    static constexpr int ZHUANSHENG = 13;
    static constexpr int YUANZHENG = 14;
    static constexpr int ZHENYINGZHAN = 15;
    static constexpr int MONIZHAN = 16;
    static constexpr int SHUANGMIANBOSS = 17;
    static constexpr int WeiMianZhan = 18;
    static constexpr int WeiMianZhanJueZhan = 19;
};
