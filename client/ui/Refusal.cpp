#include "client/ui/Refusal.h"

#include "client/model/ResponseSuccessData.h"
#include "client/prelude.h"
#include "client/ui/TipTypeDefine.h"

bool WasRefused(int request) {
    const ResponseSuccessData& result = *Data().tipData;
    return result.requestId == request && result.successType != TipTypeDefine::GET_REWARD;
}
