#pragma once

#include "engine/prelude.h"

class ScrollView;

/// Signs beside a list, each shown while more follows on its side.
class MoreSigns : public Component {
public:
    Ref<ScrollView> list;
    Ref<Node> before;
    Ref<Node> after;

    void OnFrame() override;
};
