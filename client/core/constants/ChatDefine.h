#pragma once

#include <string>

/// Chat channels and kinds of messages. A language has a channel of its own, from 10 on.
class ChatDefine {
public:
    static constexpr int WORLD = 1;
    static constexpr int PRIVATE = 2;
    static constexpr int GROUP_CHANEL = 3;
    static constexpr int GROUPYQ_CHANEL = 4;  // invitations to teams
    static constexpr int XueZhan = 5;
    static constexpr int ZHENYING_RENZU = 6;
    static constexpr int ZHENYING_EMOZU = 7;
    static constexpr int ZHENYING_SHOUZU = 8;
    static constexpr int ZHENYING_WANGLINGZU = 9;

    static constexpr int MSG_TYPE_NORMAL = 0;
    static constexpr int MSG_TYPE_EQUIP = 1;
    static constexpr int MSG_TYPE_HERO = 2;

    /// Empty for a channel that does not exist.
    static std::string GetChatChannelName(int channel);
    /// The channel of a camp, by its race; the world channel for races without one.
    static int GetChannelByZhenYingType(int race);
};
