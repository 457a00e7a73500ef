/*
 * Lists the level rewards and lets the player claim them. The panel orders the table's rows by
 * what is claimed and by level, at the start and on RESPONSE_XINGSHOUJINGYAN. A bar derives its
 * state from the role's level and the model's list of claimed ids; a claim sends the row's id and
 * changes neither of them.
 */
#include "client/tasks/daily/XinShouJingYanPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticXinShouJingYanPool.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/XingShouJingYanModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/rewards/RewardText.h"

namespace {
bool IsClaimed(const Ref<StaticXinShouJingYanVo>& row) {
    return Data().xingshouJingYanModel->hadGetRewards->Contains(row->id);
}
}

void XinShouJingYanPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_XINGSHOUJINGYAN, Bind(this, &XinShouJingYanPanel::ShowView));
    ShowView({});
}

void XinShouJingYanPanel::ShowView(Value) {
    // The sort moves rows about, so it works on a copy and the shared table keeps its order.
    RefList<StaticXinShouJingYanVo> rows = Tables().staticXinShouJingYanPool->datapool->Copy();
    rows->Sort([this](const auto& a, const auto& b) { return Sort(a, b); });
    ListTool::Fill(scrollView, "UI/XinShouJingYanPanel/XinShouJingYanBar", rows);
}

int XinShouJingYanPanel::Sort(Ref<StaticXinShouJingYanVo> a, Ref<StaticXinShouJingYanVo> b) {
    // If only a is claimed, 1 - 0 = 1 puts it behind b. If both are in the same state, levels 10
    // and 20 give -10, and level 10 comes first.
    return IsClaimed(a) != IsClaimed(b) ? IsClaimed(a) - IsClaimed(b) : a->level - b->level;
}

void XinShouJingYanBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &XinShouJingYanBar::BtnClick), btnLingQu);
}

void XinShouJingYanBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    staticVo = data.As<StaticXinShouJingYanVo>();
    // The new row starts without the pending claim of the one shown before.
    claiming.Close();
    Show();
}

void XinShouJingYanBar::Show() {
    txtTitle->SetText("Lv." + Number::ToText(staticVo->level));
    RewardText::Show(drops, staticVo->reward);
    // Just one of the three nodes shows. At role level 12 the reward for 20 shows objWeiWanCheng,
    // while the one for 10 shows btnLingQu, or btnFinish once it is claimed.
    const bool reached = Data().roleVo->level >= staticVo->level;
    objWeiWanCheng->Active(!reached);
    btnFinish->Active(reached && IsClaimed(staticVo));
    btnLingQu->Active(reached && !IsClaimed(staticVo));
}

void XinShouJingYanBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked == btnLingQu && claiming.TryOpen()) Send<XingShouJingYanPacket>(staticVo->id);
}
