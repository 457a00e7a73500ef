/*
 * Holds the state of the quiz for its panels: tries, score, the question with three answers, and
 * five reward flags. DataPool passes RESPONSE_DATI to Update, and the model starts anew with each
 * link.
 */
#pragma once

#include "engine/prelude.h"

/// The quiz event.
class DaTiModel : public Object {
public:
    // The KEY text is the name in the message and must keep its spelling, as in "answerStartime";
    // the member's own name may differ.
    KEY("canDaTiTimes") int canDaTiTimes = 0;
    KEY("buyTimes") int buyTimes = 0;
    KEY("totalTime") int64_t totalTime = 0;  // spent on answers
    KEY("jifen") int jifen = 0;
    KEY("datiNum") int datiNum = 0;
    KEY("datiTrueNum") int datiTrueNum = 0;
    KEY("answerStartime") int64_t answerStartime = 0;  // 0 while no question waits
    KEY("content") std::string content;
    KEY("answer1") std::string answer1;
    KEY("answer2") std::string answer2;
    KEY("answer3") std::string answer3;
    // Point rewards that were claimed.
    KEY("reward1") bool reward1 = false;
    KEY("reward2") bool reward2 = false;
    KEY("reward3") bool reward3 = false;
    KEY("reward4") bool reward4 = false;
    KEY("reward5") bool reward5 = false;
    KEY("startTime") int64_t startTime = 0;
    KEY("endTime") int64_t endTime = 0;

    READS_KEYS void Update(Ref<Json> message);
};
