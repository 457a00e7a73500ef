/*
 * Lists the sign-in days three to a row and shows how far the player is with each. All states are
 * derived from the counters in laoquVo, and the panel rebuilds the whole list on start and on each
 * reward response. A cell adds nothing but its open claim.
 */
#include "client/events/signin/LaoQuQianDaoPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticLaoQuQianDaoPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/LaoQuVo.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr int FightsADay = 20;

// With rewardTimes at 3 this is day 4 while `reward` is unset, and day 3 once it is set.
int Today() { return Data().laoquVo->rewardTimes + (Data().laoquVo->reward ? 0 : 1); }

// Clamped, so 23 fights leave 0 and not -3.
int FightsLeft() { return std::max(FightsADay - Data().laoquVo->attackTimes, 0); }
}

void LaoQuQianDaoCell::OnStart() { OnClick(Bind(this, &LaoQuQianDaoCell::BtnClick), btnLingQu, btnGo); }

void LaoQuQianDaoCell::Create(Ref<StaticLaoQuQianDaoVo> row) {
    // A claim of the former row must not block the button for the new one.
    claiming.Close();
    nowVo = row;
    GetNode()->Active(static_cast<bool>(row));
    if (row) Show();
}

void LaoQuQianDaoCell::Show() {
    for (const Ref<Label>& label : *txtDays) label->SetText(Tr("qiandao0003", nowVo->day));
    dropItem->Create(RewardText::First(nowVo->reward));
    // One of the four nodes shows: a claimed day wins, the due day is split by the fights left,
    // and other days wait. With rewardTimes at 2 and `reward` unset, day 2 is claimed, day 3 is
    // due and day 4 waits.
    const bool claimed = nowVo->day <= Data().laoquVo->rewardTimes, due = !claimed && nowVo->day == Today();
    objYiLingQu->Active(claimed);
    objKeLingQu->Active(due && FightsLeft() == 0);
    objTiaoZhanZhong->Active(due && FightsLeft() > 0);
    objDaiKaiQi->Active(!claimed && !due);
}

void LaoQuQianDaoCell::BtnClick(Ref<Node> clicked) {
    constexpr int StageMap = 2;
    // The button is compared first, so a touch on btnGo does not open a claim.
    if (clicked == btnLingQu && claiming.TryOpen()) Send<LaoQuPacket>();
    else if (clicked == btnGo) Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, StageMap);
}

void LaoQuQianDaoBar::Create(Value data) { FillCells<StaticLaoQuQianDaoVo>(data, {cell0, cell1, cell2}); }

void LaoQuQianDaoPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_LAOQU_REWARD, Bind(this, &LaoQuQianDaoPanel::ShowView));
    ShowView({});
}

void LaoQuQianDaoPanel::ShowView(Value) {
    constexpr int Columns = 3;
    nowDay = Today();
    txtChallenge->SetText(Tr("fenhang0311", "[72FFE3]" + Number::ToText(FightsLeft()) + "[-]"));
    // This runs again on each response, so the former rows go before the table is added anew.
    scroller->Remove();
    GridRows::Add(scroller, "UI/ActivePanel/LaoQuQianDaoPanel/LaoQuQianDaoBar",
                  Tables().staticLaoQuQianDaoPool->datapool, Columns, 0);
    scroller->Init();
}
