/*
 * Lists the knockout's mails and lets the player claim the reward of each. The panel draws what
 * the mail model already holds, asks the server for all mails, and draws again on each reply by
 * refilling the rows.
 */
#include "client/arena/knockout/XueZhanRewardPanel.h"

#include "client/arena/wars/BetMails.h"
#include "client/model/DataPool.h"
#include "client/model/XueZhanEmailModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/lists/ListTool.h"

void XueZhanRewardBar::OnStart() { OnClick(Bind(this, &XueZhanRewardBar::BtnClick), btnLingQu); }

void XueZhanRewardBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    emailVo = data.As<EmailVo>();
    // A row can be given another mail, so the gate left open by an earlier claim is closed here;
    // otherwise BtnClick could not send again.
    claim.Close();
    Show();
}

void XueZhanRewardBar::Show() { BetMails::ShowRow(emailVo, txtDesc, btnLingQu); }

void XueZhanRewardBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (claim.TryOpen()) Send<XueZhanEmailPacket>(XueZhanEmailPacket::GetReward, emailVo->id);
}

void XueZhanRewardPanel::SuperAwake() {
    listening.Add(Opcodes::RESPONSE_XUEZHAN_EMAIL, Bind(this, &XueZhanRewardPanel::Show));
    Show({});
    Send<XueZhanEmailPacket>(XueZhanEmailPacket::GETALLDATA);
    WidgetTool::SetTappable(GetNode(), false);
}

void XueZhanRewardPanel::Show(Value) {
    XueZhanEmailModel& mailbox = *Data().xueZhanEmail;
    txtAllReward->SetText(std::to_string(mailbox.rmb));
    objEmpty->Active(mailbox.cells->IsEmpty());
    ListTool::Refill(scroller, "UI/XueZhanPanel/XueZhanRewardBar", mailbox.cells);
}
