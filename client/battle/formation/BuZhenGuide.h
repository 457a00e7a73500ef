#pragma once

#include "engine/prelude.h"

class StaticHeroVo;

/// Advises where a hero should stand: defenders in front (the right column), all others behind.
class BuZhenGuide : public Component {
public:
    RefList<Node> poses = NewList();  // the six places
    CHILD Ref<Label> txtGuide;
    CHILD Ref<Node> objTuiJianZuo;  // the marker for the left column
    CHILD Ref<Node> objTuiJianYou;

    /// `slots` has who stands in each place, none for a free one.
    void Create(Ref<StaticHeroVo> hero, RefList<StaticHeroVo> slots);
};
