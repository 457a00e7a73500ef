#pragma once

#include "engine/prelude.h"

enum class AlignType { None, Top, Center, Left, Right };

/// Keeps widgets in a row or a column, also when their texts or sizes change.
class WidgetAlign : public Component {
public:
    AlignType alignType = AlignType::None;
    bool horizontal = true;  // for `Center`
    int space = 0;
    CHILD_OR_NONE Ref<Widget> container;  // its own node's, when there is no such child
    RefList<Widget> items = NewList();
    bool fit = false;  // it was laid out once

    void Fit();
    void SetCenter(bool horizontal, int space);

    void OnCreate() override;
    void OnStart() override;
    void OnLateFrame() override;
};
