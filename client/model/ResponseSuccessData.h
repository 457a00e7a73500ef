#pragma once

#include "engine/prelude.h"

/// The result of the last request. Panels recognise theirs by kind, request and first parameter.
class ResponseSuccessData : public Object {
public:
    KEY("a") int successType = 0;  // see `ResponseSuccessTypeDefine`
    KEY("b") int param1 = 0;
    KEY("c") std::string param2;  // most often a reward text
    KEY("d") int requestId = 0;

    /// Message 1004.
    READS_KEYS void Update(Ref<Json> message);
};
