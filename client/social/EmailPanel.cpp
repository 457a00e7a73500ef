/*
 * Lists the mails of one mailbox, newest first, and sends requests to claim or delete them in
 * bulk. Ask changes nothing in the model; the list is rebuilt by ShowView when an email response
 * comes in. The listener added in SuperAwake is taken off in Remove.
 */
#include "client/social/EmailPanel.h"

#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/GameMain.h"
#include "client/model/DataPool.h"
#include "client/model/EmailModel.h"
#include "client/net/RolePackets.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
constexpr int MailboxType = 1;

Ref<List<Ref<EmailVo>>> Mails() { return DataPool::instance->emailModel->GetEmails(MailboxType); }

void Ask(int operate, const Ref<EmailVo>& mail) {
    Ref<EmailPacket> pkt = New<EmailPacket>();
    pkt->operate = operate;
    pkt->id = mail->id;
    GameMain::Send(pkt);
}
}

void EmailPanel::SuperAwake() {
    for (const Ref<Node>& button : {btnAllLingQu, btnDelete})
        Listener::Of(button)->onClick = Bind(this, &EmailPanel::BtnClick);
    objEmpty->Active(false);
    ShowView({});
    EventCenter::instance->AddListener(Opcodes::RESPONSE_EMAIL, Bind(this, &EmailPanel::ShowView));
}

void EmailPanel::Remove() {
    EventCenter::instance->RemoveListener(Opcodes::RESPONSE_EMAIL, Bind(this, &EmailPanel::ShowView));
    EventCenter::instance->CallEvent(GameEventTypeDefine::CloseMainBtns, this);
}

void EmailPanel::ShowView(Value) {
    Ref<List<Ref<EmailVo>>> mails = Mails();
    mails->Sort([this](const Ref<EmailVo>& a, const Ref<EmailVo>& b) { return Sort(a, b); });
    // The offset has to be read before the list is emptied and restored after it is refilled, so
    // that a response does not throw the player back to the top.
    Vector2 place = myScroller->panel->ClipOffset();
    myScroller->Remove();
    for (const Ref<EmailVo>& mail : *mails) myScroller->AddChild("UI/EmailPanel/EmailCell", mail);
    myScroller->MoveToOffset(place);
    objEmpty->Active(mails->IsEmpty());
}

int EmailPanel::Sort(Ref<EmailVo> a, Ref<EmailVo> b) {
    if (a->sendTime == b->sendTime) return 0;
    return a->sendTime > b->sendTime ? -1 : 1;
}

void EmailPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnAllLingQu) ClaimAll();
    else if (clicked == btnDelete) DeleteRead();
}

/// A mail counts as read before its attachments can be claimed, so the order matters.
void EmailPanel::ClaimAll() {
    for (const Ref<EmailVo>& mail : *Mails()) {
        // A mail without a reward is passed over, so claiming all leaves unread plain mails
        // unread.
        if (mail->reward.empty()) continue;
        if (!mail->read) Ask(EmailPacket::READ, mail);
        if (!mail->getReward) Ask(EmailPacket::GetReward, mail);
    }
}

void EmailPanel::DeleteRead() {
    // A mail with a reward goes once the reward is claimed, and being read is not enough; a mail
    // without one goes once it is read.
    for (const Ref<EmailVo>& mail : *Mails())
        if (mail->reward.empty() ? mail->read : mail->getReward) Ask(EmailPacket::DELETE, mail);
}
