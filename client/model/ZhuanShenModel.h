#pragma once

#include "engine/prelude.h"

class Active7Vo;

/// How often the player was reborn, and what the next time asks for.
class ZhuanShenModel : public Object {
public:
    KEY("id") int id = -1;
    KEY("boss") bool boss = false;  // beaten
    KEY("zhuanshen") int zhuanshen = 0;
    RefList<Active7Vo> tasks = NewList();
    RefList<Active7Vo> lqTasks = NewList();  // shown once the others are done
    int lastZhuanSheng = 0;
    bool init = false;

    void Update(Ref<Json> message);
    Ref<Active7Vo> GetActive(int id);
};
