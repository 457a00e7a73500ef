#pragma once

#include "client/core/Listening.h"

/// The elixirs that are ready to be collected. A touch opens the refining.
class LianZhiIconTip : public Component {
public:
    CHILDREN(4) RefList<Node> cells = NewList();
    CHILDREN(4) RefList<Sprite> icons = NewList();
    CHILDREN(4) RefList<Label> txtNums = NewList();
    CHILDREN(4) RefList<Node> trans = NewList();  // hold the effects

    void ShowView(Value);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void OnDestroy() override;

private:
    Listening listening;
};
