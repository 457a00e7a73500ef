#pragma once

#include "engine/prelude.h"

class Template;

/// One entry of an `EndlessScrollView`. It has a row only while it is near the window.
class EndlessScrollBarVo : public Object {
public:
    std::string path;  // of the row's template, and of the pool that its row comes from
    Ref<Template> barObj;
    Value data;
    Ref<Widget> widget;  // the template's root: its size is the entry's
    float start = 0;     // the length of all entries before it
};
