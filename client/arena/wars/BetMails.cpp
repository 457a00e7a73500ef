/*
 * Tells which bet mails still hold a reward to claim and draws the row of a mail.
 */
#include "client/arena/wars/BetMails.h"

#include "client/core/Any.h"
#include "client/model/XueZhanEmailModel.h"
#include "client/prelude.h"
#include "client/social/mail/MailText.h"

// Both the row's button and AnyClaimable rest on this test, so they agree.
bool BetMails::Claimable(Ref<EmailVo> mail) { return !mail->reward.empty() && !mail->getReward; }

bool BetMails::AnyClaimable(Ref<XueZhanEmailModel> mailbox) { return Any(mailbox->cells, Claimable); }

void BetMails::ShowRow(Ref<EmailVo> mail, Ref<Label> text, Ref<Node> claimButton) {
    text->SetText(MailText::Local(mail->content, mail->contentE));
    claimButton->Active(Claimable(mail));
}
