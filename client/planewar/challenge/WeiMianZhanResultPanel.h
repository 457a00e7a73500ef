#pragma once

#include "client/ui/BasePanel.h"

/// The score of a challenge, and what it did to the best against that opponent. It takes the challenge with it.
class PANEL(WeiMianZhanResultPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanTiaoZhanPanel/WeiMianZhanResultPanel") WeiMianZhanResultPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtJiFenNowTime;
    CHILD Ref<Label> txtJiFenTop;
    CHILD Ref<Sprite> Image;    // the mark of a new best
    int scoreHighestToday = 0;  // before the challenge
    int index = 0;              // the opponent's place in `roles`

    void Create(int scoreHighestToday, int index, int);
    void ShowView(Value);

    void Remove() override;
};
