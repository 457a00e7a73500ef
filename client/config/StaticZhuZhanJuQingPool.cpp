/*
 * Reads banter rows of varying length, in which hero and lines alternate, and finds them by the
 * assisted hero.
 */
#include "client/config/StaticZhuZhanJuQingPool.h"

void StaticZhuZhanJuQingVo::ReadTalks(const Cells& in, int column, RefList<TalkVo>& field) {
    field = New<List<Ref<TalkVo>>>();
    // The bound keeps i + 1 inside the row: with column 1 and six cells, i is 1 and 3, and the
    // unpaired cell 5 is left out.
    for (int i = column; i < in.Count() - 1; i += 2) {
        if (in.At(i).empty() || in.At(i) == "null") continue;
        Ref<TalkVo> talk = New<TalkVo>();
        in.Read(i, talk->templateId);
        if (!in.At(i + 1).empty()) Cell::Items{'#'}(in, i + 1, talk->talks);
        field->Add(talk);
    }
}

Ref<StaticZhuZhanJuQingVo> StaticZhuZhanJuQingPool::GetStaticDataVo(int templateId) {
    return First(&StaticZhuZhanJuQingVo::templateId, templateId);
}
