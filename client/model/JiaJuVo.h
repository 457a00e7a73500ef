#pragma once

#include "engine/prelude.h"

/// A decoration that stands in a home. The server raises both coordinates by 10000 for the upper layer.
class JiaJuVo : public Object {
public:
    static constexpr int UPPER_LAYER = 10000;

    JiaJuVo() = default;
    JiaJuVo(int id, int x, int y, int r);

    int id = 0;
    Vector3 pos;   // on its layer
    int type = 0;  // the layer, 0 or 1
    int r = 0;

    /// The pieces that four lists side by side describe. A piece without a place is left out.
    static void Fill(RefList<JiaJuVo> pieces, Ref<List<int>> ids, Ref<List<int>> xs, Ref<List<int>> ys,
                     Ref<List<int>> rs);
    /// Those of one layer, in a new list.
    static RefList<JiaJuVo> OfType(RefList<JiaJuVo> pieces, int type);
};

/// A decoration that a visitor left for a while.
class JiaYuanItemVo : public JiaJuVo {
public:
    JiaYuanItemVo() = default;
    JiaYuanItemVo(std::string userName, int64_t time, int id, int x, int y, int r);

    std::string userName;
    int64_t time = 0;  // when it was put there
};
