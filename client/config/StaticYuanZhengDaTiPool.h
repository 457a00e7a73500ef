#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A riddle of the expedition in three languages.
class StaticYuanZhengDaTiVo : public Object {
public:
    COLUMN(0) int contentIndex = 0;
    /// The question and its three answers in Simplified Chinese, then in English, then in Traditional Chinese.
    COLUMN(1, StaticYuanZhengDaTiVo::ReadTexts) Ref<List<std::string>> contentStrs;

    NOT_FOR_SCRIPTS static void ReadTexts(const Cells& in, int column, Ref<List<std::string>>& field);
};

/// The riddles. The server sends them in Simplified Chinese only.
class StaticYuanZhengDaTiPool : public TablePool<StaticYuanZhengDaTiVo> {
public:
    Ref<StaticYuanZhengDaTiVo> GetStaticDataVo(int id);
    /// The question and the answers of one riddle in the player's language, in the order of the given texts; empty
    /// for Simplified Chinese, and when the table does not hold it.
    Ref<List<std::string>> GetStaticDataVoByStrings(Ref<List<std::string>> eventStrs, int nowLanguage);
};
