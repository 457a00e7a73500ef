#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A hero on the start screen and what they may say.
class StaticLoginTalkVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) std::string name;
    COLUMN(2) std::string icon;  // the number of the figure
    COLUMN(3, Cell::Items{'#'}) Ref<List<std::string>> audios;
    COLUMN(4, Cell::Items{'#'}) Ref<List<std::string>> talks;
    COLUMN(5, Cell::Is{"true"}) bool talkMirror = false;  // the speech bubble is mirrored
};

/// The heroes that greet the player on the start screen, another one at each start.
class StaticLoginTalkPool : public TablePool<StaticLoginTalkVo> {
public:
    Ref<StaticLoginTalkVo> GetStaticDataVoById(int id);
    /// Right behind the last row the index starts over, for the caller too; further out there is none.
    Ref<StaticLoginTalkVo> GetStaticDataVoByIndex(int& index);
};
