/*
 * Numbers the kinds of results, which `WasRefused` compares with a result's `successType`. For
 * some kinds that is enough; for others `param1` decides whether the answer is a no. The values
 * have to agree with those in the incoming results, so they cannot be renumbered freely.
 */
#pragma once

/// What a request's result is about.
class TipTypeDefine {
public:
    static constexpr int FENGHAO = -1;
    static constexpr int GET_REWARD = 1;
    static constexpr int BUY_GOLD = 2;
    static constexpr int CHANGE_NAME = 3;
    static constexpr int FRIEND_ADD_TEAM = 4;
    static constexpr int LEARN_TIANFU = 6;
    static constexpr int JIHUOMA_ERROR = 7;
    static constexpr int CHANGE_PASSWORD = 8;
    static constexpr int BUY_SUCCESS = 9;
    static constexpr int BUY_TILI = 10;
    static constexpr int BOSS_TIP = 11;
    static constexpr int FRIEND_TIP = 12;
    static constexpr int BIWU_TIP = 13;
    static constexpr int EMAIL_TIP = 14;
    // Parameters 0, 1, 2, 4 and 5 count as refusals, 3 does not.
    static constexpr int JIHUOMA_TIP = 15;
    static constexpr int ACTIVE_TIP = 16;
    static constexpr int GROUP_BATTLE_TIP = 17;
    static constexpr int ROLE_LEVELUP = 18;
    static constexpr int JJC_TIP = 19;
    static constexpr int COST_TIP = 20;
    static constexpr int GROUP = 21;
    static constexpr int CHAT = 23;
    static constexpr int CHECK_RUNTIME = 24;
    static constexpr int FORCE_OUT = 25;
    static constexpr int JIEQU_TIP = 26;
    static constexpr int PUBLIC_TIP = 27;
};
