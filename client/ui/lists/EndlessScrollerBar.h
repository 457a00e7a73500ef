#pragma once

#include "client/core/ListeningComponent.h"

class EndlessScrollBarVo;
class TouchArea;

/// The base of every row of an `EndlessScrollView`. A row is used again for other entries: `Create` gets the data of
/// each new one and has to show all of it.
class EndlessScrollerBar : public ListeningComponent {
public:
    Ref<Widget> widget;
    Ref<TouchArea> boxCollider;
    RefList<Component> drags = NewList();
    Ref<EndlessScrollBarVo> vo;  // the entry before, while `Create` runs
    int index = 0;
    float offset = 0;

    void OnStart() override;
    virtual void Create(Value data);
    /// The player touched the row.
    virtual void BtnClick(Ref<Node> clicked);

    void InitIndex(int index);
};
