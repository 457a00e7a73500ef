/*
 * Judges the latest shared result and switches a button's TouchArea.
 */
#include "client/expedition/Refusal.h"

#include "client/model/ResponseSuccessData.h"
#include "client/prelude.h"
#include "client/ui/TipTypeDefine.h"
#include "engine/ui/TouchArea.h"

bool WasRefused(int request) {
    const ResponseSuccessData& result = *Data().tipData;
    // Every type but GET_REWARD counts as a refusal, provided the request number matches.
    return result.requestId == request && result.successType != TipTypeDefine::GET_REWARD;
}

void SetTouchable(const Ref<Node>& button, bool touchable) { button->Get<TouchArea>()->Enabled(touchable); }
