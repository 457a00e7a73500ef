/*
 * Draws one mail of the list and moves its texts into the look that fits the mail's state. Create
 * stores the mail and draws it at once; a touch later hands the same mail to the details panel.
 */
#include "client/social/mail/EmailCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticStringPool.h"
#include "client/model/EmailModel.h"
#include "client/prelude.h"
#include "client/social/mail/EmailInfoPanel.h"
#include "client/social/mail/MailText.h"

void EmailCell::Create(Value mail) {
    emailVo = mail.As<EmailVo>();
    Show();
}

void EmailCell::Show() {
    if (!emailVo) return;
    txtTitle->SetText(MailText::Local(emailVo->title, emailVo->titleE));
    txtSendName->SetText(Tables().staticStringPool->GetStaticDataVo(emailVo->sendName));
    txtTime->SetText(MailText::DateFirstYear(emailVo->sendTime));

    // Something is left to do: read it, or take what it holds.
    bool open = !emailVo->read || (!emailVo->reward.empty() && !emailVo->getReward);
    tsUnRead->Active(open);
    tsRead->Active(!open);
    newBg->Active(open);
    // One set of texts serves both looks. Scale and position are set after the change of parent,
    // so that the texts stand alike in either.
    tsInfo->Parent(open ? tsUnRead : tsRead);
    tsInfo->Scale({1, 1, 1});
    tsInfo->Position({});
}

void EmailCell::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (Ref<EmailInfoPanel> details = Panels().Open<EmailInfoPanel>()) details->Create(emailVo);
}
