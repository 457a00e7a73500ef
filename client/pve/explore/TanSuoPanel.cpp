#include "client/pve/explore/TanSuoPanel.h"

#include "client/model/DataPool.h"
#include "client/model/TanSuoModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/pve/explore/Parties.h"
#include "client/pve/explore/TanSuoBar.h"
#include "client/ui/PanelId.h"

namespace {
constexpr float RowPitch = 238;
}

/// The panel listens before its rows do, so they find the parties refreshed.
void TanSuoPanel::SuperAwake() { listening.Add(Opcodes::RESPONSE_TANSUO, Bind(this, &TanSuoPanel::ShowView)); }

/// Not sooner: a result that waits has to open above this panel.
void TanSuoPanel::OnStart() { ShowView({}); }

void TanSuoPanel::ShowView(Value) {
    Parties::Refresh();
    if (firstInit) MakeRows();
    if (!Data().tansuoModel->reward.empty()) Panels().Create(PANEL_ID::TanSuoResultPanel);
}

void TanSuoPanel::MakeRows() {
    RefList<TanSuoVo> slots = Data().tansuoModel->cells;
    firstInit = slots->IsEmpty();
    Tools::ClearTransFormChild(myScroller);
    for (int i = 0; i < slots->Count(); ++i)
        Make<TanSuoBar>(myScroller, {0, -RowPitch * static_cast<float>(i), 0})->Create(slots->At(i));
}
