#pragma once

#include "client/ui/lists/SelfScrollBar.h"

class MoNiZhanLogVo;

/// A past bet, with what it won or lost.
class TEMPLATE("UI/MoNiZhanPanel/MoNiZhanRewardBar") MoNiZhanRewardBar : public SelfScrollBar {
public:
    CHILD Ref<Label> txtDesc;
    CHILD_OR_NONE Ref<Node> btnLingQu;
    Ref<MoNiZhanLogVo> moNiZhanLogVo;

    void Create(Value record) override;
    void Show();
};
