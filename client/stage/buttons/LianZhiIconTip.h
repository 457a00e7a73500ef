#pragma once

#include "client/core/ListeningComponent.h"

/// The elixirs that are ready to be collected. A touch opens the refining.
class LianZhiIconTip : public ListeningComponent {
public:
    CHILDREN(4) RefList<Node> cells = NewList();
    CHILDREN(4) RefList<Sprite> icons = NewList();
    CHILDREN(4) RefList<Label> txtNums = NewList();
    CHILDREN(4) RefList<Node> trans = NewList();  // hold the effects

    void ShowView(Value);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
