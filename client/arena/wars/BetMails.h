#pragma once

#include "engine/prelude.h"

class EmailVo;
class XueZhanEmailModel;

/// The mails in which the wars settle their bets.
class BetMails {
public:
    static bool Claimable(Ref<EmailVo> mail);
    static bool AnyClaimable(Ref<XueZhanEmailModel> mailbox);
    /// Fills a `BetMailRow`.
    static void ShowRow(Ref<EmailVo> mail, Ref<Label> text, Ref<Node> claimButton);
};
