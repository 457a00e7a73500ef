#pragma once

#include "engine/prelude.h"

/// An entry of a drop-down menu.
class DropMenuVo : public Object {
public:
    std::string name;
    std::string menuType;  // the menu that it stands in
};
