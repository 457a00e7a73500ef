#pragma once

#include "client/ui/BasePanel.h"

class StaticChuFaLiBaoVo;

/// The packs that are on offer for a limited time.
// TODO: page through the packs; clear `paying` when it opens and at every pay result.
class XianShiLiBaoPanel : public BasePanel {
public:
    /// One of its packs is being paid through the publisher: until the result, no other can be.
    static bool paying;

    void Create(Ref<StaticChuFaLiBaoVo> staticChuFaLiBaoVo);
};
