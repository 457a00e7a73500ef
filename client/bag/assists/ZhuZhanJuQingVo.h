#pragma once

#include "engine/prelude.h"

class TalkVo;

/// A banter under way. The owner speaks the even lines, the assist the odd ones.
class ZhuZhanJuQingVo : public Object {
public:
    Ref<TalkVo> talkVo;
    int pos = 1;  // the assist's slot
    int nowIndex = 0;
};
