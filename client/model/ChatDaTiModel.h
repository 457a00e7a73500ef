#pragma once

#include "engine/prelude.h"

/// The sums that the chat asks of a new player. `jia` is 0 for plus, all else is minus.
class ChatDaTiModel : public Object {
public:
    KEY("a") int answer1_num1 = 0;
    KEY("b") int answer1_num2 = 0;
    KEY("c") int answer1_jia = 0;
    KEY("d") int answer2_num1 = 0;
    KEY("e") int answer2_num2 = 0;
    KEY("f") int answer2_jia = 0;
    KEY("g") int answer3_num1 = 0;
    KEY("h") int answer3_num2 = 0;
    KEY("i") int answer3_jia = 0;
    KEY("j") bool ok = false;  // solved
    KEY("k") int jihui = 5;    // chances left

    READS_KEYS void Update(Ref<Json> message);
};
