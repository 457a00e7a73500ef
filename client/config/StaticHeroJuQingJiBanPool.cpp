#include "client/config/StaticHeroJuQingJiBanPool.h"

void StaticHeroJuQingJiBanVo::AfterRead() { trueAnswer = reward1.find("100") != std::string::npos ? 1 : 2; }

/// From here on each line has groups of three columns, up to one that begins with "0"; "null" leaves a part out.
void StaticHeroJuQingJiBanVo::Talks(const Cells& in, int column, Ref<List<std::string>>& field) {
    field = New<List<std::string>>();
    for (; in.Has(column) && in.At(column) != "0"; column += 3) {
        std::string talk(in.At(column));
        std::string_view second = in.At(column + 1), third = in.At(column + 2);
        if (second != "null") {
            talk.append("|").append(second);
            if (third != "null") talk.append("|").append(third);
        }
        field->Add(Cell::Unescape(talk, "n,\""));
    }
}

Ref<StaticHeroJuQingJiBanVo> StaticHeroJuQingJiBanPool::GetStaticDataVo(int id, int index) {
    return First(&StaticHeroJuQingJiBanVo::id, id, &StaticHeroJuQingJiBanVo::jibanIndex, index);
}
