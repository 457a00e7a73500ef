#pragma once

#include "engine/prelude.h"

/// A player who can be summoned to the monument of the home.
class FeiQiuVo : public Object {
public:
    KEY("a") std::string roleName;
    KEY("b") int templateId = 0;
    KEY("c") int zhuanshen = 0;
    KEY("d") int level = 0;

    READS_KEYS void Update(Ref<Json> message);
};

/// Whom the monument offers.
class FeiQiuModel : public Object {
public:
    KEY("roles") RefList<FeiQiuVo> roleVos = NewList();

    READS_KEYS void Update(Ref<Json> message);
};
