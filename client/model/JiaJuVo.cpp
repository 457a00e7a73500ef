/*
 * Turns the server's furniture coordinates into pieces with a layer and a position on it, builds
 * lists of them from parallel columns and picks out one layer.
 */
#include "client/model/JiaJuVo.h"

JiaJuVo::JiaJuVo(int id, int x, int y, int r) : id(id), type(x >= UPPER_LAYER ? 1 : 0), r(r) {
    // On the upper layer both coordinates carry the offset: x of UPPER_LAYER + 3 becomes 3 with
    // type 1. Only x decides the layer.
    int raised = type * UPPER_LAYER;
    pos = Vector3(static_cast<float>(x - raised), static_cast<float>(y - raised), 0);
}

void JiaJuVo::Fill(RefList<JiaJuVo> pieces, Ref<List<int>> ids, Ref<List<int>> xs, Ref<List<int>> ys,
                   Ref<List<int>> rs) {
    pieces->Clear();
    // The shortest column sets the count, so lengths of 5, 5, 4 and 5 give four pieces.
    int count = std::min({ids->Count(), xs->Count(), ys->Count(), rs->Count()});
    for (int i = 0; i < count; ++i) pieces->Add(New<JiaJuVo>(ids->At(i), xs->At(i), ys->At(i), rs->At(i)));
}

RefList<JiaJuVo> JiaJuVo::OfType(RefList<JiaJuVo> pieces, int type) {
    // The list is new, but the pieces in it are shared with the original.
    RefList<JiaJuVo> found = NewList();
    for (const Ref<JiaJuVo>& piece : *pieces)
        if (piece->type == type) found->Add(piece);
    return found;
}

JiaYuanItemVo::JiaYuanItemVo(std::string userName, int64_t time, int id, int x, int y, int r)
    : JiaJuVo(id, x, y, r), userName(std::move(userName)), time(time) {}
