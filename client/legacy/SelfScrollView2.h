#pragma once

#include "engine/prelude.h"

class ScrollView;
class Template;

/// One entry of a `SelfScrollView2`.
class SelfScrollViewVo : public Object {
public:
    Ref<Template> barObj;
    Value data;
    Ref<Widget> widget;
};

/// A plain stack of rows: every entry has one at once.
class SelfScrollView2 : public Component {
public:
    CHILD_OR_NONE Ref<Node> dragObject;
    Ref<ClipPanel> panel;
    Ref<ScrollView> scrollView;
    RefList<SelfScrollViewVo> datas = NewList();

    void AddChild(Ref<Template> original, Value data);
    void Init();

    void OnCreate() override;
};
