#include "client/ui/Refusal.h"

#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/prelude.h"
#include "client/ui/TipTypeDefine.h"

bool IsAnswerTo(int request) { return Data().tipData->requestId == request; }

bool WasRefused(int request) { return IsAnswerTo(request) && Data().tipData->successType != TipTypeDefine::GET_REWARD; }
