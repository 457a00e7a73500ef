#pragma once

#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

/// A box that so many challenges of one day open.
class WeiMianZhanXuanBaBox : public Component {
public:
    CHILD Ref<Node> lingQu;    // closed
    CHILD Ref<Node> yilingQu;  // claimed
    CHILD Ref<Node> kelingqu;  // the glow while it can be claimed
    int time = 0;              // its number, and the challenges that it takes
    std::string drops;

    void Create(int time);
    void Show();
    void ClickBtn(Ref<Node>);

    void OnStart() override;

private:
    bool Earned();
    bool Claimed();

    OpenRequest claim;
};
