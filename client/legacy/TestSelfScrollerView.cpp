/*
 * Passes the clicks of four buttons to one list; a single handler tells them apart by the clicked
 * node. The rows at the end of the file turn the data given with `AddChild` into text.
 */
#include "client/legacy/TestSelfScrollerView.h"

#include "client/ui/lists/EndlessScrollView.h"

void TestSelfScrollerView::OnStart() {
    OnClick(Bind(this, &TestSelfScrollerView::BtnClick), btnMoveToIndex, btnMoveToOffset, btnClear, btnInit);
}

void TestSelfScrollerView::BtnClick(Ref<Node> clicked) {
    if (clicked == btnMoveToIndex) {
        warpContent->MoveToIndex(index);
    } else if (clicked == btnMoveToOffset) {
        // Moves along x only; y is always 0.
        warpContent->MoveToOffset({offset, 0});
    } else if (clicked == btnClear) {
        warpContent->Remove();
    } else if (clicked == btnInit) {
        // Removes first, as the clear button does, then adds the entries and calls `Init` once
        // they are all in.
        warpContent->Remove();
        // With 5 and 5, entries 0 to 4 use "Test0" and 5 to 9 use "Test1"; the number is also the
        // row's data.
        for (int i = 0; i < bar1Num + bar2Num; ++i) warpContent->AddChild(i < bar1Num ? "Test0" : "Test1", i);
        warpContent->Init();
    }
}

void TestSelfScrollerBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    // Expects a whole number, unlike `ViewBarTest`, which turns its data into text whatever the
    // kind.
    txt->SetText(std::to_string(data.Get<int>()));
}

void ViewBarTest::Create(Value data) { txt->SetText(data.ToText()); }
void ViewBarTest::Remove() {}
