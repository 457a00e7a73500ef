#pragma once

#include "engine/prelude.h"

class JiaJuVo;

/// The operations of `JiaYuanPacket`, and the three ways to fill it.
class HomeRequest {
public:
    static constexpr int LEVEL_UP = 1;
    static constexpr int CROP = 2;
    static constexpr int HARVEST = 3;
    static constexpr int MONUMENT_PLAYERS = 4;
    static constexpr int SUMMON = 5;
    static constexpr int ATTACK = 6;
    static constexpr int FEED_PET = 7;
    static constexpr int COLLECT_OUTING = 8;
    static constexpr int NAME_PET = 9;
    static constexpr int ADD_WORKER = 10;
    static constexpr int REMOVE_WORKER = 11;
    static constexpr int VISIT = 12;
    static constexpr int BUY = 13;
    static constexpr int PLACE_PIECE = 14;
    static constexpr int TAKE_PIECE = 15;
    static constexpr int LIKE = 16;
    static constexpr int COLLECT_RESIDENT = 17;
    static constexpr int HARVEST_ALL = 18;
    static constexpr int COLLECT_ALL = 19;
    static constexpr int USE_ITEM = 20;
    static constexpr int EXPAND = 21;
    static constexpr int LEAVE_ITEM = 22;
    static constexpr int CLEAR_ITEM = 23;
    // The index of `CROP`.
    static constexpr int DRAW_CROP = 0;
    static constexpr int PLANT_CROP = 1;

    static void Send(int operate, int buildType = 0, int param = 0, int index = 0);
    static void SendName(int operate, std::string name);
    /// About a piece at the cell where its record stands.
    static void SendPiece(int operate, Ref<JiaJuVo> piece);
    /// Raises a building or a field if the player can pay now, else tells him what he lacks.
    static void LevelUp(int buildType, int field, int64_t needExp, int64_t needGold);
};
