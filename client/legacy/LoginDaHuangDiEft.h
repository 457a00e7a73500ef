#pragma once

#include "engine/prelude.h"

/// Tells everybody that the emperor came online.
class LoginDaHuangDiEft : public Component {
public:
    CHILD Ref<Label> txtName;

    void Create(std::string roleName);
};
