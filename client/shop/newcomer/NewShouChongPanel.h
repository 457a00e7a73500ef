#pragma once

#include "client/ui/BasePanel.h"

class SelectGroup;

/// The two offers for newcomers, a tab each: the gifts for a first purchase, and the seven-day pack.
class PANEL(NewShouChongPanel, "UI/ChongZhiPanel/ShouChongPanel/NewShouChongPanel") NewShouChongPanel
    : public BasePanel {
public:
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> groupShouChong;
    CHILD Ref<Node> groupChengZhang;
    CHILD Ref<Node> ptShouChong;
    CHILD Ref<Node> ptQiRi;

    void OnSelect(int index);
    void OnChongZhi(Value message);

    void OnStart() override;
};
