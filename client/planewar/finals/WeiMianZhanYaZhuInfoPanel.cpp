/*
 * Lists the plane war's mails and claims their rewards, singly or all at once. Both panel ids
 * share one mailbox, and Show picks the mails that belong to the id under which the panel was
 * opened. A tapped row sends its claim and hands the mail's text up through a callback; when the
 * server reports success, SuccessPackage opens the reward popup with that text. Open claims are
 * remembered, so repeated taps do not send the same request again.
 */
#include "client/planewar/finals/WeiMianZhanYaZhuInfoPanel.h"

#include "client/arena/wars/BetMails.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/model/XueZhanEmailModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/finals/WeiMianZhanEmailRewardPanel.h"
#include "client/prelude.h"
#include "client/social/mail/MailText.h"
#include "client/ui/PanelId.h"
#include "client/ui/TipTypeDefine.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int RankingReward = 3;  // an `eType`

void Claim(const Ref<EmailVo>& mail) { Send<WeiMianZhanEmailPacket>(WeiMianZhanEmailPacket::GetReward, mail->id); }
}

void WeiMianZhanYaZhuInfoBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &WeiMianZhanYaZhuInfoBar::BtnClick), btnLingQu);
}

void WeiMianZhanYaZhuInfoBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    emailVo = GridRows::At(data, 0).As<EmailVo>();
    cb = GridRows::At(data, 1).Convert<CallBackFunctionWithObject>();
    // The row may have shown another mail before, and a claim still open for that one would block
    // this one.
    claim.Close();
    Show();
}

void WeiMianZhanYaZhuInfoBar::Show() {
    BetMails::ShowRow(emailVo, txtDesc, btnLingQu);
    // A mail without a reward never shows the claimed mark, even if getReward is set.
    objYiLingQu->Active(!emailVo->reward.empty() && emailVo->getReward);
}

void WeiMianZhanYaZhuInfoBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (!claim.TryOpen()) return;
    Claim(emailVo);
    // The text has to be handed over now, because SuccessPackage takes it from the panel and not
    // from the server's message.
    cb(MailText::Local(emailVo->content, emailVo->contentE));
}

bool WeiMianZhanYaZhuInfoPanel::IsRankingReward(Ref<EmailVo> mail) { return mail->eType == RankingReward; }

void WeiMianZhanYaZhuInfoPanel::OnStart() {
    OnClick(Bind(this, &WeiMianZhanYaZhuInfoPanel::BtnClick), btnYiJian);
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_EMAIL, Bind(this, &WeiMianZhanYaZhuInfoPanel::Show));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &WeiMianZhanYaZhuInfoPanel::SuccessPackage));
    // Known mails are drawn at once; the answer to the request below draws them again.
    Show({});
    Send<WeiMianZhanEmailPacket>(WeiMianZhanEmailPacket::GETALLDATA);
}

void WeiMianZhanYaZhuInfoPanel::Show(Value) {
    XueZhanEmailModel& mailbox = *PlaneWar::Model()->weiMianEmailData;
    // Drops the claims of mails that are gone or no longer claimable. The lookup is tested first,
    // so Claimable is not asked about a missing mail.
    claiming.Keep([&](int id) { return mailbox.GetEmail(id) && BetMails::Claimable(mailbox.GetEmail(id)); });
    txtAllReward->SetText(std::to_string(mailbox.rmb));
    txtXueJingReward->SetText(std::to_string(mailbox.xuejing));
    CallBackFunctionWithObject claimed = Bind(this, &WeiMianZhanYaZhuInfoPanel::KeepText);
    Ref<List<Value>> rows = NewList();
    for (const Ref<EmailVo>& mail : *mailbox.cells) {
        // Each mail falls into exactly one list: an eType of 3 goes to the ranking rewards, any
        // other value to the bets.
        PANEL_ID list =
            IsRankingReward(mail) ? PANEL_ID::WeiMianZhanBenFuRewardPanel : PANEL_ID::WeiMianZhanYaZhuInfoPanel;
        if (list == panelId) rows->Add(Pack(mail, claimed));
    }
    objEmpty->Active(rows->IsEmpty());
    // Looks at the whole mailbox and not just the rows on show, to match BtnClick, which claims
    // from both lists.
    AITool::SetImgGrey(btnYiJian, !BetMails::AnyClaimable(PlaneWar::Model()->weiMianEmailData));
    ListTool::Refill(scroller, "UI/WeiMianZhanPanel/WeiMianZhanJueZhanPanel/WeiMianZhanYaZhuInfoBar", rows);
}

void WeiMianZhanYaZhuInfoPanel::KeepText(Value text) { desc = text.ToText(); }

void WeiMianZhanYaZhuInfoPanel::BtnClick(Ref<Node>) {
    // Each mail has its own open claim by id, so a second press skips those still waiting for
    // their answer.
    for (const Ref<EmailVo>& mail : *PlaneWar::Model()->weiMianEmailData->cells)
        if (BetMails::Claimable(mail) && claiming.TryOpen(mail->id)) Claim(mail);
}

void WeiMianZhanYaZhuInfoPanel::SuccessPackage(Value) {
    ResponseSuccessData& result = *Data().tipData;
    // Success messages also answer other requests, so both the kind and the request have to match.
    if (result.successType != TipTypeDefine::GET_REWARD || result.requestId != Opcodes::REQUEST_WEIMIANZHAN_EMAIL)
        return;
    // When several claims succeed in a row, a popup that is already open is left as it is.
    if (Panels().GetPanelById(PANEL_ID::WeiMianZhanEmailRewardPanel)) return;
    if (auto popup = Panels().Open<WeiMianZhanEmailRewardPanel>()) popup->Create(desc);
}
