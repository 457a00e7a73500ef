#pragma once

#include "client/ui/BasePanel.h"

class SelfScrollView;

/// What the opened lucky boxes held, five in a row, as the results arrive.
class TEMPLATE("UI/LuckyBoxPanel/LuckyBoxGetRewardPanel") LuckyBoxGetRewardPanel : public BasePanel {
public:
    CHILD Ref<Node> rect; // shown until the last box is open
    CHILD Ref<SelfScrollView> scrollView;
    int maxNum = 0;
    Ref<List<Ref<List<std::string>>>> drops = New<List<Ref<List<std::string>>>>();

    /// How many results will come.
    void Init(int num);
    void AddReward(std::string reward);
    void Finish();
};
