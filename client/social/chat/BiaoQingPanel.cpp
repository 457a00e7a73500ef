/*
 * Lets the player pick an emoji by type. Create places the panel and stores both callbacks;
 * choosing a type or calling Create refills the list through ShowView. The callback for a choice
 * is carried in the rows down to the cells, and the closing one is called from Remove.
 */
#include "client/social/chat/BiaoQingPanel.h"

#include "client/config/StaticBiaoQingPool.h"
#include "client/config/StaticDataPool.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int Columns = 3;
constexpr int FewestRows = 4;
}

void BiaoQingPanel::SuperAwake() {
    selectGroup->callBack = Bind(this, &BiaoQingPanel::OnSelected);
    selectGroup->SetIndex(nowType);
}

void BiaoQingPanel::Remove() { cbClose(); }

void BiaoQingPanel::Create(Callback<void(Value)> chosen, Callback<void()> closed, Vector3 position) {
    ts->WorldPosition(position);
    cb = chosen;
    cbClose = closed;
    ShowView({});
}

void BiaoQingPanel::OnSelected(int index) {
    nowType = index;
    // The flag is set for this one refill, so a new type starts at the top while other refills
    // keep their place.
    move = true;
    ShowView({});
    move = false;
}

void BiaoQingPanel::ShowView(Value) {
    RefList<StaticBiaoQingVo> emoji = Tables().staticBiaoQingPool->GetStaticDataVoByType(nowType);
    ListTool::Refill(scrollView, move ? Scroll::ToStart : Scroll::KeepPosition, [&] {
        // Ten emoji need four rows and get 9 / 3 + 2 = 5, so an empty row follows them; short
        // types are padded to four rows.
        int rows = std::max(FewestRows, (emoji->Count() - 1) / Columns + 2);
        for (int row = 0; row < rows; ++row) {
            Ref<List<Value>> cells = NewList();
            for (int i = row * Columns; i < (row + 1) * Columns; ++i)
                cells->Add(i < emoji->Count() ? Value(emoji->At(i)) : Value());
            cells->Add(Value(cb));
            scrollView->AddChild("UI/ChatPanel/BiaoQingBar", cells);
        }
    });
}
