/*
 * Translates a riddle by finding its Simplified Chinese texts in the table and taking the texts at
 * the same places in another language. Each row holds twelve texts in one list, four per language,
 * so a fixed distance leads from one language to the next.
 */
#include "client/config/StaticYuanZhengDaTiPool.h"

#include "client/core/constants/LanguageDefine.h"

namespace {
constexpr int Texts = 4;  // the question and its answers
}

// Takes twelve cells in a row, starting at the field's own column: with column 1, the cells 1 to
// 12.
void StaticYuanZhengDaTiVo::ReadTexts(const Cells& in, int column, Ref<List<std::string>>& field) {
    field = New<List<std::string>>();
    for (int i = 0; i < 3 * Texts; ++i) field->Add(std::string(in.At(column + i)));
}

Ref<StaticYuanZhengDaTiVo> StaticYuanZhengDaTiPool::GetStaticDataVo(int id) {
    return First(&StaticYuanZhengDaTiVo::contentIndex, id);
}

Ref<List<std::string>> StaticYuanZhengDaTiPool::GetStaticDataVoByStrings(Ref<List<std::string>> eventStrs,
                                                                         int nowLanguage) {
    Ref<List<std::string>> translated = NewList();
    bool isEnglish = nowLanguage == static_cast<int>(LanguageDefine::English);
    if (!isEnglish && nowLanguage != static_cast<int>(LanguageDefine::TraditionalChinese)) return translated;
    // The text at index 1 has its English form at 1 + 4 = 5 and its Traditional Chinese form at 1
    // + 8 = 9.
    int distance = isEnglish ? Texts : 2 * Texts;
    for (const Ref<StaticYuanZhengDaTiVo>& riddle : *datapool) {
        Ref<List<std::string>> texts = riddle->contentStrs;
        // The question alone identifies the riddle, so it must come first in the given texts.
        if (texts->At(0) != eventStrs->At(0)) continue;
        // The outer loop follows the given texts, so answers in another order than the table's
        // keep that order. Four texts must be given; one that matches nothing adds nothing, which
        // makes the result shorter.
        for (int asked = 0; asked < Texts; ++asked)
            for (int at = 0; at < Texts; ++at)
                if (texts->At(at) == eventStrs->At(asked))
                    translated->Add(Cell::Unescape(texts->At(at + distance), ","));
    }
    return translated;
}
