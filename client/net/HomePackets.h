/*
 * Declares the home and street requests; a sender picks the action through operate and fills in
 * the other fields, which otherwise keep their defaults.
 */
#pragma once

#include "client/net/BasePacket.h"

/// The player's home.
class JiaYuanPacket : public BasePacket {
public:
    SENT_AS(REQUEST_JIAYUAN) JiaYuanPacket();

    int operate = 0;
    int buildType = 0;
    int param = 0;
    int pos = 0;
    std::string cwName;
    int index = 0;
    int x = 0;
    int y = 0;
    int r = 0;
};

/// The street that the home stands in.
class JieQuPacket : public BasePacket {
public:
    SENT_AS(REQUEST_JIEQU) JieQuPacket();

    // Values meant for operate, which starts at 0 and so names none of them until it is set.
    static constexpr int FIND_BUY_POS = 1;
    static constexpr int BUY = 2;
    static constexpr int FIND_LARGE_POS = 3;
    static constexpr int MOVE = 4;
    static constexpr int SEARCH_TARGET = 5;

    int operate = 0;
    int jieIndex = 0;
    int quIndex = 0;
    std::string quName;
    int pos = 0;
    int buyType = 1;
};
