#pragma once

#include "client/ui/lists/RowWindow.h"

class ScrollChildArray;
class Template;

/// A list whose rows all have one template and one size. However many entries there are, it has only the rows that fill
/// its window, and moves the one that leaves at one end to the other. It follows the finger without momentum.
///
/// In a template: `list: SelfScrollView size=640x900`, for a list that runs sideways with `movement=Horizontal`.
class SelfScrollView : public RowWindow {
public:
    enum class Movement { Horizontal, Vertical };
    enum class StartTweenType { None, TweenPostion, TweenAlpha, TweenScale, TweenRoation };

    CHILD_OR_NONE Ref<Node> dragObject;  // the rows' parent
    Movement movement = Movement::Horizontal;
    StartTweenType startTweenType = StartTweenType::None;  // how the first rows come in; only a slide is known
    float spaceSize = 0;                                   // a row's length; 0: that of the first row
    float seeSize = 0;                                     // the window's length; 0: that of the panel
    Ref<ClipPanel> uiPanel;
    Callback<void()> moveEndCallBack;  // after a jump, and when the list has settled after a drag
    int maxChild = 0;                  // that many rows stand in the window's middle, when they fit
    Vector3 otherPos;                  // of the row that is being placed
    Ref<Template> instant;
    float startPoint = 0;  // the finger, along the list
    float nowPoint = 0;
    float mvPoint = 0;
    float childSize = 0;  // the length of all entries
    float viewSize = 0;   // and of the live rows
    int viewNum = 10;     // so many rows at most
    Ref<ScrollChildArray> al;
    Ref<List<Value>> vos = NewList();
    Vector3 dragObjectPos;
    int startIndex = 0;           // the entry of the first live row
    int endIndex = 0;             // the one behind the last
    Callback<void()> ChangeCall;  // a row went from one end to the other
    bool blCheckRay = true;       // only a touch on one of the list's rows drags it
    Ref<Node> uiCamera;
    bool draging = false;
    int scrollGroupIndex = 0;
    bool hadPlayTween = false;
    bool ifEnd = false;  // it was sent to its end and stayed there
    Ref<Node> diObj;
    float mvRate = 1;  // units in a pixel
    Vector3 lastClick;

    /// Appends an entry and makes its row, when there is room for one. The row may slide in, from `tweenStart` across
    /// the list.
    Ref<Node> AddChild(Ref<Template> original, Value data, Vector3 tweenStart);
    void AddChild(Ref<Node> row);
    void Remove();
    void MoveToIndex(int index);
    void MoveToEnd();
    void DragObjectMove(Vector3 position);
    /// Shows the next entry in a row that left at the start, or the one before in a row that left at the end.
    void PushChild(Ref<Node> row);
    void UnShiftChild(Ref<Node> row);
    int GetChildNum();
    void SetCheck(bool check);
    bool CheckEnd();
    /// Puts the first `maxChild` rows into the window's middle.
    void PerfectSee();
    void AdaptiveResetUI();
    void Destroy();

    bool RunsDown() override;
    void OnStart() override;
    void OnFrame() override;
    void OnDisable() override;
    void OnDestroy() override;

private:
    int EntryCount() override;
    float StartOf(int entry) override;
    float WindowLength() override;
    /// How far the window is from the content's start.
    float Offset();
    void SetOffset(float offset);
    void ClampOffset();
    void PlaceAt(Ref<Node> row, float along);
    float PlaceOf(int entry);
    float CentredPlaceOf(int row);
    int LastFullWindow();
    void ShowFrom(int entry);
    int RowsInWindow();
    void Admit(Ref<Node> row);
    void Adopt(Ref<Node> row);
    void Show(Ref<Node> row, int entry);
    void MeasurePitch(Ref<Node> row);
    void SlideIn(Ref<Node> row, Vector3 tweenStart);
    bool HitsOwnRow();
    void Recycle();
    void Settle();
    void StopSettling();
    void MoveEnded();
    void SetUp();
    void FollowWindow();

    float window = 0;      // the panel's length that `seeSize` was taken for
    bool counted = false;  // among the lists that are alive
};
