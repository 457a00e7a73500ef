/*
 * Keeps mails by id and a flag that says whether one is unread. The "operate" of a message decides
 * whether its mails are merged or removed, and the flag is then worked out anew from the whole
 * list.
 */
#include "client/model/EmailModel.h"

Ref<EmailVo> EmailListModel::GetEmail(int id) {
    return cells->Find([&](const Ref<EmailVo>& mail) { return mail->id == id; });
}

RefList<EmailVo> EmailListModel::GetEmails(int eType) {
    RefList<EmailVo> found = NewList();
    for (const Ref<EmailVo>& mail : *cells)
        if (mail->eType == eType) found->Add(mail);
    return found;
}

void EmailListModel::UpdateCells(Ref<Json> message) {
    JsonReader in(message);
    int operate = 0;
    in.Read("operate", operate);
    if (operate == OPERATE_UPDATE) {
        in.Merge("emails", cells, &EmailVo::id, "a");
        return;
    }
    RefList<Json> mails;
    in.Read("emails", mails);
    if (operate != OPERATE_DELETE) return;
    for (const Ref<Json>& mail : *mails) cells->Remove(GetEmail(mail->Int("a")));
}

void EmailModel::Update(Ref<Json> message) {
    UpdateCells(message);
    UpdateTip();
}

void EmailModel::UpdateTip() {
    // The flag falls only when the last unread mail is read or removed.
    tip = cells->Find([](const Ref<EmailVo>& mail) { return !mail->read; }) != nullptr;
}
