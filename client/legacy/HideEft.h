#pragma once

#include "engine/prelude.h"

/// Hides its node again some time after each showing.
class HideEft : public Component {
public:
    Ref<Node> obj;  // hidden with it
    float hideTime = 2;
    float nowTime = 0;  // when it is hidden next
    bool hide = true;   // the next showing starts the count

    void OnFrame() override;
};
