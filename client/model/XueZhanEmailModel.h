#pragma once

#include "client/model/EmailModel.h"

/// The mails of one of the wars: bets and rewards.
class XueZhanEmailModel : public EmailListModel {
public:
    KEY("rmb") int rmb = 0;  // the rewards' total
    KEY("xuejing") OPTIONAL int xuejing = 0;

    void Update(Ref<Json> message);
};
