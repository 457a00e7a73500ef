#pragma once

#include "client/ui/lists/RowWindow.h"

class EndlessScrollBarVo;
class EndlessScrollerBar;
class ScrollView;
class SpringPanel;
class TweenScrollView;

/// A list of any length that has rows only near its window. Rows of several templates, each of one size, may be mixed.
///
/// A panel fills it anew with `Remove`, `AddChild` for every entry, and then `Init` to start at the top,
/// `MoveToOffset` with the earlier clip offset to stay in place, `MoveToIndex` or `MoveToEnd`.
/// In a template: `myScroller: EndlessScrollView size=640x900`, for a list that runs sideways with
/// `movement=Horizontal`.
class EndlessScrollView : public RowWindow {
public:
    // Rows this far outside the window are kept, beyond its end (below or right) and before its start.
    Vector2 barOffsetTop;
    Vector2 barOffsetBottom;
    CHILD_OR_NONE Ref<Node> dragObject;  // the rows' parent
    Ref<ClipPanel> panel;
    Ref<ScrollView> scrollView;
    Ref<TweenScrollView> tween;
    // Turning pages: the list comes to rest at whole pages from where a drag began.
    bool pageCurl = false;
    int sensitive = 0;  // a drag that long turns the page; unless set, a tenth of the window
    int pageDis = 0;    // a page's length; unless set, the window's
    /// The list came to rest after a drag or a glide, or jumped to its end.
    Callback<void()> moveEndCallBack;
    RefList<EndlessScrollerBar> bars = NewList();  // the live rows
    RefList<EndlessScrollBarVo> datas = NewList();
    Ref<MyDictionary<std::string, RefList<Node>>> initObjs =
        New<MyDictionary<std::string, RefList<Node>>>();  // rows to be used again, by template
    Vector3 originPos;
    Ref<List<int>> createList = NewList();
    bool clicked = false;  // rows far off the window go as soon as the list stands still
    Vector2 lastOffsetRemove;
    float totalHeight = 0;  // of all entries, or their width
    bool ifCallDragFunction = true;
    bool vertical = false;
    bool lastFrameDragging = false;
    bool springInterrupted = false;
    Callback<void(Value)> cbSpringStarted;  // these get `TopIndex`
    Callback<void(Value)> cbSpringFinished;
    Ref<SpringPanel> springPanel;
    Vector2 startOffSet;

    /// Appends an entry; its row is made when it comes near the window. None when there is no such template.
    Ref<EndlessScrollBarVo> AddChild(std::string path, Value data);
    /// Makes the first rows.
    void Init();
    void Remove();
    /// To be called after the window was moved by other means than an `Anchor`. Its size is noticed.
    void Resize();
    void MoveToIndex(int index);
    /// Jumps to a clip offset, not beyond the content.
    void MoveToOffset(Vector2 offset);
    void MoveToEnd();
    /// Whether the window reaches the end of the content.
    bool CheckEnd();
    /// Glides until the entry is at the window's start, in so many seconds.
    void SpringToIndex(int index, float duration);
    void SpringOffset(Vector2 delta, float duration);
    void SetSpringOnStarted(Callback<void(Value)> callback);
    void SetSpringOnFinished(Callback<void(Value)> callback);
    /// The first entry in the window, and the last.
    PROPERTY int TopIndex();
    PROPERTY int BottomIndex();
    /// The entry's row; none when it is off the window.
    Ref<EndlessScrollerBar> GetBar(int index);

    bool RunsDown() override;
    void AddBar(int index);
    void RestoreObj(std::string path, Ref<Node> row);
    void OnScrollViewDragging(Ref<ClipPanel> panel);
    void OnSpringFinish();

    void OnCreate() override;
    void OnFrame() override;

private:
    // Along the list everything is counted from the content's start, whichever way the list runs.
    float Along(Vector2 offset);
    Vector2 OffsetAt(float place);
    float MarginAlong(Vector2 margin);
    float WindowStart();
    int EntryCount() override;
    float StartOf(int entry) override;
    float WindowLength() override;
    int LengthOf(Ref<EndlessScrollBarVo> entry);

    void SetUp();
    void FitWindow();
    Ref<Node> TakeRow(Ref<EndlessScrollBarVo> entry, int index, Vector3 position);
    void PoolRows();
    NOT_FOR_SCRIPTS Span RowsAt(float place, float tolerance = 0);
    void MakeRows(float place);
    void StopSpring();
    void GlideTo(Vector2 target, float duration);
    void TurnPage();
    int NearestRow();
    void RemoveFarRows();
    bool StandsStill();
    void TakeOnlyClaims();

    bool ready = false;
    int claims = 0;                                 // that will move the rows
    float onlyClaimsUntil = 0;                      // in the game's time
    Region fitted;                                  // the window's region that the rows are laid out for
    RefList<EndlessScrollBarVo> kinds = NewList();  // the first entry of each template
};
