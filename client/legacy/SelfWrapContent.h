#pragma once

#include "engine/prelude.h"

class ScrollView;
class SelfScrollerBar;

/// One entry of a `SelfWrapContent`.
class WarpDataVo : public Object {
public:
    std::string resPath;
    Value data;  // a whole number, which names the row too
};

/// A row that was made for an entry.
class WarpCellVo : public Object {
public:
    std::string resPath;
    Value data;
    int width = 0;
    int height = 0;
    Ref<SelfScrollerBar> scrollerBar;
};

/// A list of rows of different sizes. While it moves it makes the next row at one end and destroys the one that was
/// left behind, one of each at a time.
class SelfWrapContent : public Component {
public:
    CHILD_OR_NONE Ref<Node> container;  // its origin is the window's start
    Ref<ScrollView> scrollView;
    Ref<ClipPanel> panel;
    RefList<WarpDataVo> datas = NewList();
    RefList<WarpCellVo> cells = NewList();  // an entry that never had a row has none
    Vector3 originPos;
    Vector3 lastPos;

    void SetData(std::string path, Value data);
    void Init();
    void Clear();
    void OnMove(Ref<ClipPanel> panel);
    void Fit();
    int GetNowIndex(Ref<Node> row);

    void OnCreate() override;

private:
    bool Vertical();
    float LengthOf(Ref<WarpCellVo> cell);
    float PlaceOf(Ref<Node> row);
    Ref<Node> MakeRow(int index, float place);
};
