/*
 * Runs the cells of the sign-in. Each cell compares its own day with the two counters in payModel
 * and shows one of three states, on start and on each RESPONSE_CHONGZHI. A claim only sends the
 * packet; the cell changes when a later response redraws it from the model.
 */
#include "client/events/signin/QianDaoPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticZhouQianDaoPool.h"
#include "client/model/DataPool.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/popups/BuyBoxInfoPanel.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"

void QianDaoBar::OnStart() {
    OnClick(Bind(this, &QianDaoBar::ClickBtn), icon, lq);
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &QianDaoBar::Show));
    if (auto row = Tables().staticZhouQianDaoPool->GetStaticDataVo(day); row && prize) {
        prize->Create(RewardText::First(row->reward));
        prize->IgnoreTouches();
    }
    Show({});
}

// Days are claimed in order: with lastQianDaoDay at 3 only day 4 can be due, and only while
// lastQianDao is 0.
bool QianDaoBar::IsDue() { return day == Data().payModel->lastQianDaoDay + 1 && Data().payModel->lastQianDao == 0; }

void QianDaoBar::Show(Value) {
    if (day <= 0) return;
    // While the day is still due the claim stays open, so a response that did not settle it does
    // not free the button.
    if (!IsDue()) claiming.Close();
    const bool claimed = Data().payModel->lastQianDaoDay >= day;
    ylq->Active(claimed);
    lq->Active(IsDue());
    dlq->Active(!claimed && !IsDue());
}

void QianDaoBar::ClickBtn(Ref<Node> clicked) {
    if (clicked->Name() == "icon") Preview();
    else if (clicked->Name() == "lq" && IsDue() && claiming.TryOpen()) Send<ZhouQianDaoPacket>();
}

void QianDaoBar::Preview() {
    constexpr int FirstDayHero = 80400005, FirstBoxDay = 2, LastBoxDay = 6, FirstBox = 4400003;
    if (day == 1) Shortcuts::OpenHero(FirstDayHero);
    // Days 2 to 6 map to consecutive boxes: day 2 gives 4400003 and day 6 gives 4400007. Day 1 has
    // opened its hero by now, and day 7 previews nothing.
    if (day < FirstBoxDay || day > LastBoxDay) return;
    Ref<PackageVo> box = New<PackageVo>();
    box->index = 1;
    box->recordId = FirstBox + day - FirstBoxDay;
    if (auto contents = Panels().Open<BuyBoxInfoPanel>()) {
        contents->Create(box, false);
        contents->HideUse();
    }
}

void QianDaoPanel::OnStart() { AddRoleResPanel(1); }
