#pragma once

#include "engine/prelude.h"

/// One mail.
class EmailVo : public Object {
public:
    KEY("a") int id = 0;
    KEY("b") int eType = 0;  // the mailbox shows type 1
    KEY("c") std::string title;
    KEY("d") std::string content;
    KEY("e") std::string reward;  // the attached items
    KEY("f") int64_t sendTime = 0;
    KEY("g") bool getReward = false;  // the items were taken
    KEY("h") std::string sendName;    // the sender, as a key of the texts
    KEY("i") bool read = false;
    KEY("j") OPTIONAL std::string contentE;  // for players who read English
    KEY("k") OPTIONAL std::string titleE;

    READS_KEYS void Update(Ref<Json> message);
};

/// Mails in the order in which they first came, as every mailbox of the game keeps them.
class EmailListModel : public Object {
public:
    static constexpr int OPERATE_UPDATE = 1;
    static constexpr int OPERATE_DELETE = 2;

    RefList<EmailVo> cells = NewList();

    /// The mail of that id, or none.
    Ref<EmailVo> GetEmail(int id);
    /// A new list, in the order of `cells`.
    RefList<EmailVo> GetEmails(int eType);

protected:
    /// Takes in or removes the mails of a message, as its "operate" says.
    void UpdateCells(Ref<Json> message);
};

/// The player's mailbox.
class EmailModel : public EmailListModel {
public:
    bool tip = false;  // some mail is unread

    void Update(Ref<Json> message);
    void UpdateTip();
};
