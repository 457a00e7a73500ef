/*
 * Lists the mailbox, latest mail first, and claims or deletes in bulk. Each mail answer from the
 * server runs ShowView, which first updates the two sets of requests and then sorts and refills
 * the list. The bulk buttons walk the same mails and send one request for each step of a mail,
 * passing over mails whose id the matching set turns down.
 */
#include "client/social/mail/EmailPanel.h"

#include "client/model/DataPool.h"
#include "client/model/EmailModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int MailboxType = 1;

RefList<EmailVo> Mails() { return Data().emailModel->GetEmails(MailboxType); }

Ref<EmailVo> Mail(int id) { return Data().emailModel->GetEmail(id); }

/// A mail counts as read before its attachments can be claimed.
bool IsClaimable(const Ref<EmailVo>& mail) { return !mail->reward.empty() && !(mail->read && mail->getReward); }

/// What was taken out of a mail, or read when nothing was in it.
bool IsDone(const Ref<EmailVo>& mail) { return mail->reward.empty() ? mail->read : mail->getReward; }
}

void EmailPanel::SuperAwake() {
    OnClick(Bind(this, &EmailPanel::BtnClick), btnAllLingQu, btnDelete);
    objEmpty->Active(false);
    ShowView({});
    listening.Add(Opcodes::RESPONSE_EMAIL, Bind(this, &EmailPanel::ShowView));
}

void EmailPanel::ShowView(Value) {
    RefList<EmailVo> mails = Mails();
    // The mail is looked up before it is tested, since it may be gone by now and IsClaimable reads
    // its fields.
    claiming.Keep([](int id) { return Mail(id) && IsClaimable(Mail(id)); });
    deleting.Keep(Mail);
    mails->Sort([this](const Ref<EmailVo>& a, const Ref<EmailVo>& b) { return Sort(a, b); });
    ListTool::Refill(myScroller, "UI/EmailPanel/EmailCell", mails);
    objEmpty->Active(mails->IsEmpty());
}

int EmailPanel::Sort(Ref<EmailVo> a, Ref<EmailVo> b) {
    // Equal times have to give 0 to keep the comparison consistent; times 200 and 100 give -1,
    // which puts 200 first.
    if (a->sendTime == b->sendTime) return 0;
    return a->sendTime > b->sendTime ? -1 : 1;
}

void EmailPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnAllLingQu) ClaimAll();
    else if (clicked == btnDelete) DeleteRead();
}

void EmailPanel::ClaimAll() {
    for (const Ref<EmailVo>& mail : *Mails()) {
        // The order matters: a mail with nothing to claim must not enter the set.
        if (!IsClaimable(mail) || !claiming.TryOpen(mail->id)) continue;
        // An unread mail gets two requests, reading first; one that was read gets the claim alone.
        if (!mail->read) Send<EmailPacket>(EmailPacket::READ, mail->id);
        if (!mail->getReward) Send<EmailPacket>(EmailPacket::GetReward, mail->id);
    }
}

void EmailPanel::DeleteRead() {
    for (const Ref<EmailVo>& mail : *Mails())
        if (IsDone(mail) && deleting.TryOpen(mail->id)) Send<EmailPacket>(EmailPacket::DELETE, mail->id);
}
