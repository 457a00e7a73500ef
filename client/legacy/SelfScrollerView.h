#pragma once

#include "engine/prelude.h"

class ScrollView;
class Template;
class TouchArea;
class WrapContent;

/// The base of the rows of a `SelfScrollerView` and a `SelfWrapContent`.
class SelfScrollerBar : public Component {
public:
    Ref<Widget> widget;
    Ref<TouchArea> boxCollider;
    Ref<List<Value>> datas;

    void OnCreate() override;
    void OnStart() override;
    virtual void Create(Value data);
    virtual void BtnClick(Ref<Node> clicked);
};

/// A list of rows of one size on top of a `WrapContent`. In a vertical one entry 0 is at the top, while the wrap
/// content counts upwards.
class SelfScrollerView : public Component {
public:
    Ref<ClipPanel> panel;
    Ref<ScrollView> scrollView;
    Ref<WrapContent> wrapContent;
    Ref<List<Value>> datas;
    int barCount = 0;
    RefList<Node> tsBars = NewList();
    Ref<Widget> barWidget;  // the row's size
    Vector3 originPos;
    bool ifFirstInit = true;
    bool ifScroll = true;
    // Before it was filled anew.
    Vector2 lastClipOffset;
    Vector3 lastLoaclPosition;
    int lastIndex = 0;
    int lastCount = 0;

    /// Stays in place when it was filled before and `ifScroll` is off.
    void Init(Ref<Template> original, Ref<List<Value>> entries, bool ifScroll);
    void MoveToIndex(int index);
    void MoveToEnd();
    void MoveToPos(Vector2 clipOffset, Vector3 position);
    int GetNowIndex();
    void ApplyMove();
    void InitWrapContant(Ref<Node> row, int wrapIndex, int realIndex);

    void OnCreate() override;

private:
    bool Vertical();
};
