/*
 * Shows the price of the next quick battle beside what the player owns, and starts the battle once
 * the chosen way of paying passes its checks. ShowView loads the price row and the VIP row that
 * BtnClick and Fight then read, so it runs at the start and again after each stage, role or
 * package message.
 */
#include "client/stage/income/QuickBattleConfirmPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelSaoDangPool.h"
#include "client/config/StaticVipPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/core/forms/VipTool.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/income/QuickBattlePanel.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int TicketItem = 4300026;

int64_t Tickets() {
    Ref<PackageVo> stack = Data().packageModel->GetItemByTemplateId(TicketItem);
    // No stack in the bag counts as zero tickets.
    return stack ? stack->num : 0;
}

int UsesToday() { return Data().fubenModel->saodangNum; }
}

void QuickBattleConfirmPanel::OnStart() {
    OnClick(Bind(this, &QuickBattleConfirmPanel::BtnClick), btnZuanShi, btnItem);
    listening.Add({Opcodes::RESPONSE_FUBEN, Opcodes::RESPONSE_ROLE_INFO, Opcodes::RESPONSE_PACKAGE},
                  Bind(this, &QuickBattleConfirmPanel::OnChange));
    ShowView();
}

/// A new day brings new prices.
void QuickBattleConfirmPanel::OnChange(Value) { ShowView(); }

void QuickBattleConfirmPanel::ShowView() {
    txtItem->SetText(Number::ToText(Tickets()) + "/1");
    // Rows are looked up by the number of the use to come: after two battles today the third row
    // holds the price. Without a row the price reads "-" and paying with diamonds is refused.
    staticSaoDangVo = Tables().staticGameLevelSaoDangPool->GetStaticDataVo(UsesToday() + 1);
    vipVo = VipTool::GetVip(Data().payModel->rmb);
    std::string price = staticSaoDangVo ? Number::ToText(staticSaoDangVo->rmb) : "-";
    txtDesc->SetText((staticSaoDangVo ? Tr("battle0007", price) : Tr("diwupi0099")) + " (" +
                     OutOf(UsesToday(), DailyNumber()) + ")");
    txtZuanShi->SetText(AITool::ZipNumber(Data().roleVo->rmb) + "/" + price);
}

int QuickBattleConfirmPanel::DailyNumber() { return vipVo ? vipVo->countsQuickBattleEveryDay : 0; }

void QuickBattleConfirmPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnItem) {
        if (Tickets() < 1) Tip(Tr("fenhang0334"));
        else Fight(true);
    } else if (clicked == btnZuanShi) {
        // The test for a missing row has to come first, since the next branch reads the price from
        // it. The daily limit binds diamonds only; a ticket skips this branch.
        if (!staticSaoDangVo || UsesToday() >= DailyNumber()) Tip(Tr("diwupi0099"));
        else if (Data().roleVo->rmb < staticSaoDangVo->rmb) Tip(Tr("diwupi0107"));
        else Fight(false);
    }
}

void QuickBattleConfirmPanel::Fight(bool withTicket) {
    AudioManager::instance->PlayYinXiao("22_QuickBattle");
    // The flag must reach the panel before its OnStart, which picks the operation to send by it.
    if (Ref<QuickBattlePanel> result = Panels().Open<QuickBattlePanel>()) result->Create(withTicket);
    AnalyticsManager::instance->OnPurchase("快速战斗", 1, staticSaoDangVo ? staticSaoDangVo->rmb : 0);
    Panels().Destroy(intPanelId);
}
