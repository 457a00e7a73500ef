#pragma once

#include "engine/prelude.h"

/// A box that registers an account whose name and password the server chooses.
class RegConfirm : public Component {
public:
    CHILD Ref<Node> btnConfirm;
    CHILD Ref<Node> btnCancel;

    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
