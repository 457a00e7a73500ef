/*
 * Draws a step of the growth fund as claimed, claimable or out of reach, and sends the claim for
 * it. Create stores the step with its predecessor, because the progress bar measures the player's
 * level between the two.
 */
#include "client/shop/recharge/ChengZhanJiJinBar.h"

#include "client/config/StaticActivePool.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/recharge/ChengZhanJiJinPanel.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/rewards/DropItem.h"

namespace {
// A step's mark stands two thirds along its bar: these levels lie behind the mark.
constexpr int LongStep = 10;
constexpr float BehindLongStep = 3.3f, BehindOtherStep = 1.66f;
}

void ChengZhanJiJinBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &ChengZhanJiJinBar::ClickBtn), btnLingQu);
}

void ChengZhanJiJinBar::Create(Value data) {
    lastVo = GridRows::At(data, 0).As<StaticActiveVo>();
    staticVo = GridRows::At(data, 1).As<StaticActiveVo>();
    claiming.Close();
    Show();
}

void ChengZhanJiJinBar::Show() {
    if (!staticVo) return;
    txtTitle->SetText(Tr("diwupi0299", staticVo->week));
    drop->Create(staticVo->reward);

    // The step's week serves as the level it needs and as its key in the list of claimed rewards.
    const bool bought = Data().payModel->jijin, claimed = Data().payModel->jijinReward->Contains(staticVo->week);
    const bool reached = bought && Data().roleVo->level >= staticVo->week;
    btnFinish->Active(claimed);
    btnLingQu->Active(!claimed && reached);
    btnBuKeLingQu->Active(!claimed && !reached);
    imgProgress->FillAmount(bought ? Progress() : 0);
}

float ChengZhanJiJinBar::Progress() {
    // The step that is paid at once counts as level 0, so the bar after it starts from zero.
    const int from = lastVo && lastVo->week != ChengZhanJiJinPanel::AtOnce ? lastVo->week : 0;
    const int length = staticVo->week - from;
    if (length == 0) return 0;
    // From level 10 to 20, level 15 gives (15 - 10 - 3.3) / 10 = 0.17, and level 20 gives 0.67,
    // which is the mark. The results are not clamped here: level 12 gives -0.13.
    return (Data().roleVo->level - from - (length == LongStep ? BehindLongStep : BehindOtherStep)) / length;
}

void ChengZhanJiJinBar::ClickBtn(Ref<Node>) {
    if (claiming.TryOpen()) Send<ShouChongPacket>(ShouChongPacket::JIJINREWARD, staticVo->week);
}
