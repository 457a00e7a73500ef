#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"
#include "client/ui/lists/SelfScrollBar.h"

class EndlessScrollView;

/// Tries out an `EndlessScrollView` with two kinds of rows.
class TestSelfScrollerView : public Component {
public:
    int bar1Num = 5;
    int bar2Num = 5;
    int index = 0;
    float offset = 0;
    CHILD Ref<Node> btnMoveToIndex;
    CHILD Ref<Node> btnMoveToOffset;
    CHILD Ref<Node> btnClear;
    CHILD Ref<Node> btnInit;
    CHILD Ref<EndlessScrollView> warpContent;

    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};

/// Shows its number.
class TEMPLATE("Test0") TEMPLATE("Test1") TestSelfScrollerBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txt;

    void Create(Value data) override;
};

/// Shows its data as a text.
class ViewBarTest : public SelfScrollBar {
public:
    CHILD Ref<Label> txt;

    void Create(Value data) override;
    void Remove() override;
};
