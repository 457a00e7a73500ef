/*
 * Fills a scrolling list with just enough rows to cover its window and hands them to a
 * WrapContent, which asks InitWrapContant to put an entry into a row. Init builds the rows and
 * places the view through MoveToIndex and MoveToPos. Clicks on a row go out as an event that
 * carries the row's node.
 */
#include "client/legacy/SelfScrollerView.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"
#include "engine/assets/Template.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TouchArea.h"
#include "engine/ui/WrapContent.h"

#include <algorithm>
#include <cmath>

void SelfScrollerBar::OnCreate() {
    if (!widget) widget = GetNode()->Get<Widget>();
    // A touch area that is already assigned stays as it is; only one fetched here is told to
    // follow the widget's size.
    if (boxCollider) return;
    boxCollider = GetNode()->GetOrAdd<TouchArea>();
    if (widget) widget->ResizesTouchArea(true);
}

void SelfScrollerBar::OnStart() { OnClick(Bind(this, &SelfScrollerBar::BtnClick), GetNode()); }
// Derived rows show their entry here.
void SelfScrollerBar::Create(Value) {}
void SelfScrollerBar::BtnClick(Ref<Node>) { Events().CallEvent(GameEventTypeDefine::SCROLL_BAR_CLICK, GetNode()); }

void SelfScrollerView::OnCreate() {
    if (!panel) panel = GetNode()->Get<ClipPanel>();
    if (!scrollView) scrollView = GetNode()->Get<ScrollView>();
    if (!wrapContent) wrapContent = Node::Make("dragObject", GetNode())->Add<WrapContent>();
    wrapContent->showItem = Bind(this, &SelfScrollerView::InitWrapContant);
    originPos = panel->GetNode()->Position();
}

bool SelfScrollerView::Vertical() { return scrollView->movement == ScrollView::Movement::Vertical; }

void SelfScrollerView::Init(Ref<Template> original, Ref<List<Value>> entries, bool scrolls) {
    ifScroll = scrolls;
    // Has to be read before the rows and datas are replaced, since it is worked out from the old
    // ones.
    lastIndex = GetNowIndex();
    lastClipOffset = panel->ClipOffset();
    lastLoaclPosition = panel->GetNode()->Position();
    lastCount = datas ? datas->Count() : 0;
    if (entries->IsEmpty()) return;

    datas = entries;
    barWidget = original->Original()->Get<Widget>();
    int length = Vertical() ? barWidget->Height() : barWidget->Width();
    float window = Vertical() ? panel->Height() : panel->Width();
    int count = datas->Count();
    bool fits = length <= 0 || window >= static_cast<float>(length * (count - 1));
    // One row more than covers the window: 500 over rows of 120 gives 5 + 1 = 6. This cannot
    // exceed count, because lists whose first count - 1 rows fit took the other branch.
    barCount = fits ? count : static_cast<int>(std::ceil(window / static_cast<float>(length))) + 1;
    wrapContent->itemSize = length;
    wrapContent->lowest = 0;
    wrapContent->highest = count - 1;

    Ref<Node> content = wrapContent->GetNode();
    for (int i = 0; i < content->ChildCount(); ++i) content->Child(i)->Destroy();
    tsBars->Clear();
    for (int i = 0; i < barCount; ++i) tsBars->Add(original->Instantiate(content));
    wrapContent->Arrange();

    if (ifFirstInit || ifScroll) {
        MoveToIndex(0);
    } else {
        MoveToIndex(lastIndex);
        // Vertical places count from the last entry up, so added entries raise all the older ones.
        // Three more rows of 100 move the view by 300, which keeps its distance from the top.
        auto added = static_cast<float>(length * (count - lastCount));
        Vector2 shift = Vertical() ? Vector2{0, added} : Vector2{-added, 0};
        MoveToPos(lastClipOffset + shift, lastLoaclPosition - Vector3(shift.x, shift.y));
    }
    ifFirstInit = false;
}

void SelfScrollerView::MoveToIndex(int index) {
    int count = datas->Count();
    // With 20 entries and 6 rows the highest start is 15; MoveToEnd relies on this cap.
    index = std::max(std::min(index, count - barCount + 1), 0);
    Vector2 offset;
    if (Vertical()) {
        int height = barWidget->Height();
        // Puts the window's upper edge on that of the row. For 10 rows of 100, a window of 400 and
        // index 0 the middle is 900 - (200 - 50) = 750, and both edges lie at 950.
        offset.y =
            static_cast<float>(height * (count - 1 - index)) - (panel->Height() / 2 - static_cast<float>(height / 2));
        for (int i = 0; i < tsBars->Count(); ++i)
            tsBars->At(i)->Position({0, static_cast<float>(height * (count - 1 - index - i))});
    } else {
        int width = barWidget->Width();
        offset.x = static_cast<float>(width * index) - (static_cast<float>(width / 2) - panel->Width() / 2);
        for (int i = 0; i < tsBars->Count(); ++i) tsBars->At(i)->Position({static_cast<float>(width * (index + i)), 0});
    }
    // The node moves against the clip offset, so the window stays in place while the content runs
    // through it.
    MoveToPos(offset, originPos - Vector3(offset.x, offset.y));
    ApplyMove();
}

void SelfScrollerView::MoveToEnd() { MoveToIndex(datas->Count()); }

void SelfScrollerView::MoveToPos(Vector2 clipOffset, Vector3 position) {
    panel->GetNode()->Position(position);
    panel->ClipOffset(clipOffset);
}

void SelfScrollerView::ApplyMove() {
    wrapContent->firstTime = true;
    wrapContent->Wrap();
    wrapContent->firstTime = false;
}

void SelfScrollerView::InitWrapContant(Ref<Node> row, int, int realIndex) {
    int count = datas->Count();
    Ref<SelfScrollerBar> bar = row->Get<SelfScrollerBar>();
    // Of 10 entries, index 9 at the top shows entry 0; an index outside the list leaves the row
    // untouched.
    if (!Vertical()) bar->Create(datas->At(std::abs(realIndex % count)));
    else if (realIndex >= 0 && realIndex < count) bar->Create(datas->At(count - 1 - realIndex));
}

int SelfScrollerView::GetNowIndex() {
    // Before the first filling, datas and barWidget are still null.
    if (tsBars->IsEmpty()) return 0;
    float first = Vertical() ? tsBars->At(0)->Position().y : tsBars->At(0)->Position().x;
    // Rows change places as they wrap, so the one nearest the start is found by position, not by
    // its order in tsBars.
    for (const Ref<Node>& row : *tsBars)
        first = Vertical() ? std::max(first, row->Position().y) : std::min(first, row->Position().x);
    int length = Vertical() ? barWidget->Height() : barWidget->Width();
    return datas->Count() - (length > 0 ? Number::ToInt(first / static_cast<float>(length)) : 0);
}
