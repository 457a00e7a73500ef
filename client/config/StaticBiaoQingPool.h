#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// An emote of the chat.
class StaticBiaoQingVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) std::string chatString;  // what stands for it in a message, a word in square brackets
    COLUMN(2) int type = 0;            // its tab
    COLUMN(3, Cell::Is{"1"}) bool free = false;
    COLUMN(4) std::string icon;
    // Both or none.
    COLUMN(5) OPTIONAL int width = 0;
    COLUMN(6, StaticBiaoQingVo::ReadHeight) int height = 0;

    NOT_FOR_SCRIPTS static void ReadHeight(const Cells& in, int column, int& field);
};

/// The emotes.
class StaticBiaoQingPool : public TablePool<StaticBiaoQingVo> {
public:
    Ref<StaticBiaoQingVo> GetStaticDataVoById(int id);
    Ref<StaticBiaoQingVo> GetStaticDataVoByChatString(std::string chatString);
    RefList<StaticBiaoQingVo> GetStaticDataVoByType(int type);
};
