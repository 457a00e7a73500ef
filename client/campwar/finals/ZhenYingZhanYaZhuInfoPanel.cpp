/*
 * Lists the mails about the player's bets, with the sums won, and lets him claim a reward from its
 * row. The panel asks for the mails when it wakes and fills itself in Show once they arrive. Each
 * row sends its own claim by the mail's id.
 */
#include "client/campwar/finals/ZhenYingZhanYaZhuInfoPanel.h"

#include "client/arena/wars/BetMails.h"
#include "client/model/DataPool.h"
#include "client/model/XueZhanEmailModel.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/lists/ListTool.h"

void ZhenYingZhanYaZhuInfoBar::OnStart() { OnClick(Bind(this, &ZhenYingZhanYaZhuInfoBar::BtnClick), btnLingQu); }

void ZhenYingZhanYaZhuInfoBar::Create(Value data) {
    SelfScrollBar::Create(data);
    emailVo = data.As<EmailVo>();
    // A row can be given another mail. Closing the request keeps a claim sent for the former one
    // from blocking this one.
    claim.Close();
    BetMails::ShowRow(emailVo, txtDesc, btnLingQu);
}

void ZhenYingZhanYaZhuInfoBar::BtnClick(Ref<Node> obj) {
    SelfScrollBar::BtnClick(obj);
    // A second tap while a claim is still open sends nothing.
    if (claim.TryOpen()) Send<ZhenYingEmailPacket>(ZhenYingEmailPacket::GetReward, emailVo->id);
}

void ZhenYingZhanYaZhuInfoPanel::SuperAwake() {
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN_EMAIL, Bind(this, &ZhenYingZhanYaZhuInfoPanel::Show));
    Send<ZhenYingEmailPacket>(ZhenYingEmailPacket::GETALLDATA);
    WidgetTool::SetTappable(GetNode(), false);
}

void ZhenYingZhanYaZhuInfoPanel::Show(Value) {
    const XueZhanEmailModel& mailbox = *Data().zhenYingModel->zhenYingEmailData;
    txtAllReward->SetText(std::to_string(mailbox.rmb));
    txtXueJingReward->SetText(std::to_string(mailbox.xuejing));
    objEmpty->Active(mailbox.cells->IsEmpty());
    ListTool::RefillRows(scroller, "UI/ZhenYingZhanPanel/ZhenYingZhanJueZhanPanel/ZhenYingZhanYaZhuInfoBar",
                         mailbox.cells);
}
