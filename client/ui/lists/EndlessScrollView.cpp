/*
 * Shows long lists with few nodes: an entry holds its data, its start and its template, and has a
 * row only while it is near the window. `AddChild` lays the entries end to end, then `Init` or a
 * jump makes the first rows. Moves of the clip panel add rows as entries come near. `OnFrame`
 * waits until drags, flings and glides are over before it pools the far rows and calls
 * `moveEndCallBack`. Rows are pooled by template path and filled again through `Create`.
 */
#include "client/ui/lists/EndlessScrollView.h"

#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollBarVo.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "client/ui/lists/TweenScrollView.h"
#include "engine/assets/Template.h"
#include "engine/base/Guard.h"
#include "engine/scene/Input.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/SpringPanel.h"
#include "engine/ui/TouchArea.h"
#include "engine/ui/Touches.h"

#include <algorithm>

namespace {
/// Rows go when they are off the window by more than this.
constexpr float Tolerance = 0.1f;
constexpr float PageSeconds = 0.3f;
constexpr float BackSeconds = 0.2f;
constexpr float OnlyClaimsSeconds = 0.5f;
constexpr const char* ClaimButton = "btnLingQu";  // so it is called in rows with other buttons
}

void EndlessScrollView::OnCreate() { SetUp(); }

/// A list on a hidden page may be filled before it is created, and its window may grow at any time.
void EndlessScrollView::SetUp() {
    // Many methods call this first, so once the list is set up it only compares the clip region
    // and fits the window again after a change.
    if (ready) {
        if (panel->BaseClipRegion() != fitted) FitWindow();
        return;
    }
    ready = true;
    if (!panel) panel = GetNode()->Get<ClipPanel>();
    if (!scrollView) scrollView = GetNode()->Get<ScrollView>();
    if (!dragObject) dragObject = Node::Make("dragObject", GetNode());
    springPanel = GetNode()->GetOrAdd<SpringPanel>();
    springPanel->Enabled(false);
    springPanel->onFinished = Bind(this, &EndlessScrollView::OnSpringFinish);
    FitWindow();
}

void EndlessScrollView::Resize() {
    SetUp();
    FitWindow();
}

void EndlessScrollView::FitWindow() {
    Ref<Node> window = panel->GetNode();
    Region region = panel->BaseClipRegion();
    // Moves the region's middle into the node's position, since the rows' parent is placed as if
    // the middle were at zero. A region at (10, 20) shifts the node by that much and becomes (0,
    // 0) with the same size.
    if (region.x != 0 || region.y != 0) {
        window->Position(window->Position() + Vector3(region.x, region.y));
        panel->BaseClipRegion({0, 0, region.width, region.height});
    }
    // Must be stored before `WindowStart` below: that goes through `SetUp`, which would still see
    // a changed region and call this method again without end.
    fitted = panel->BaseClipRegion();
    // Jumps move the node and the clip offset by opposite amounts, so this sum is the node's
    // position at offset zero, even when the list is scrolled at the moment.
    originPos = window->Position() + Vector3(panel->ClipOffset());
    panel->OnClipMove(Bind(this, &EndlessScrollView::OnScrollViewDragging));
    if (scrollView->movement == ScrollView::Movement::Vertical) vertical = true;
    // Puts the rows' parent at the edge where the content starts: for a vertical window 900 high
    // at y = 450. Row positions can then be counted from zero.
    dragObject->Position(vertical ? Vector3(0, region.height / 2) : Vector3(-region.width / 2, 0));
    if (bars->IsEmpty()) return;
    // The end of the content may be above that of the window now.
    const float start = WindowStart();
    if (Within(start) == start) MakeRows(start);
    else MoveToOffset(panel->ClipOffset());
}

// ---- along the list

float EndlessScrollView::Along(Vector2 offset) { return vertical ? -offset.y : offset.x; }
Vector2 EndlessScrollView::OffsetAt(float place) { return vertical ? Vector2{0, -place} : Vector2{place, 0}; }
float EndlessScrollView::MarginAlong(Vector2 margin) { return vertical ? margin.y : margin.x; }
float EndlessScrollView::WindowStart() {
    SetUp();
    return Along(panel->ClipOffset());
}
bool EndlessScrollView::RunsDown() {
    SetUp();
    return vertical;
}
int EndlessScrollView::EntryCount() { return datas->Count(); }
// The index behind the last entry gives the content's end: with entries of 100 and 50, entry 2
// starts at 150.
float EndlessScrollView::StartOf(int entry) { return entry < datas->Count() ? datas->At(entry)->start : totalHeight; }
float EndlessScrollView::WindowLength() {
    SetUp();
    return vertical ? panel->Height() : panel->Width();
}
int EndlessScrollView::LengthOf(Ref<EndlessScrollBarVo> entry) {
    return vertical ? entry->widget->Height() : entry->widget->Width();
}

// ---- filling

Ref<EndlessScrollBarVo> EndlessScrollView::AddChild(std::string path, Value data) {
    SetUp();
    Ref<EndlessScrollBarVo> entry = New<EndlessScrollBarVo>();
    // The first entry of each path keeps the loaded template and its widget for the later ones, so
    // a template is loaded once per filling; `Remove` forgets them.
    Ref<EndlessScrollBarVo> like =
        kinds->Find([&](const Ref<EndlessScrollBarVo>& known) { return known->path == path; });
    if (like) {
        entry->barObj = like->barObj;
        entry->widget = like->widget;
    } else {
        entry->barObj = Cast<Template>(ResourceManager::instance->StartLoadResource(path));
        // Leaves before `totalHeight` and `datas` change, so an entry without a template makes no
        // gap in the list.
        if (!entry->barObj) {
            Log::Error("list " + GetNode()->Name() + ": there is no template " + path);
            return nullptr;
        }
        entry->widget = entry->barObj->Original()->Get<Widget>();
        // The path is set only further down, but `kinds` and `datas` share this one object, so the
        // next search finds it.
        kinds->Add(entry);
    }
    entry->path = std::move(path);
    entry->data = std::move(data);
    // Takes the total before its own length is added: three entries of 100 start at 0, 100 and 200
    // and leave a total of 300.
    entry->start = totalHeight;
    totalHeight += static_cast<float>(LengthOf(entry));
    datas->Add(entry);
    return entry;
}

void EndlessScrollView::Init() {
    SetUp();
    // A drag or glide of the old content must not call `moveEndCallBack` for the new one.
    clicked = false;
    scrollView->momentum = {};  // a fling of the old content
    // The window itself is not moved here. The rows fit because `Remove` has put the clip offset
    // back to zero.
    MakeRows(0);
    startOffSet = {};
}

/// The entries that have rows while the window stands there.
RowWindow::Span EndlessScrollView::RowsAt(float place, float tolerance) {
    return EntriesAt(place, MarginAlong(barOffsetBottom) + tolerance, MarginAlong(barOffsetTop) + tolerance);
}

void EndlessScrollView::MakeRows(float place) {
    const Span near = RowsAt(place);
    createList->Clear();
    // `behind` is one past the last entry. `AddBar` passes over entries that already have a row,
    // so this can run at every move of the window.
    for (int i = near.first; i < near.behind; ++i) createList->Add(i);
    for (int i = 0; i < createList->Count(); ++i) AddBar(createList->At(i));
}

void EndlessScrollView::Remove() {
    SetUp();
    StopSpring();
    totalHeight = 0;
    // A press on a claim button was counted in `TakeOnlyClaims`, and this refill uses up one of
    // them. From now until the time set here, presses on other things in the rows are dropped.
    if (claims > 0) {
        --claims;
        onlyClaimsUntil = Clock::Time() + OnlyClaimsSeconds;
    }
    // Comes before the clip offset is reset: with no live rows `OnScrollViewDragging` returns at
    // once and makes no rows for the entries that are going.
    PoolRows();
    datas->Clear();
    kinds->Clear();
    panel->GetNode()->Position(originPos);
    panel->ClipOffset({});
}

void EndlessScrollView::PoolRows() {
    for (const Ref<EndlessScrollerBar>& bar : *bars) RestoreObj(bar->vo->path, bar->GetNode());
    bars->Clear();
}

void EndlessScrollView::StopSpring() { SpringPanel::Stop(scrollView->GetNode()); }

// ---- rows

void EndlessScrollView::AddBar(int index) {
    if (index < 0 || index >= datas->Count() || GetBar(index)) return;
    Ref<EndlessScrollBarVo> entry = datas->At(index);
    // Rows are placed by their middle. An entry that starts at 200 and is 100 long stands at y =
    // -250 in a vertical list.
    float middle = entry->start + static_cast<float>(LengthOf(entry)) / 2;
    Ref<Node> row = TakeRow(entry, index, vertical ? Vector3(0, -middle) : Vector3(middle, 0));
    Ref<EndlessScrollerBar> bar = row->Get<EndlessScrollerBar>();
    // The index is set before `Create`, which may need it, while `vo` follows after, so that a row
    // can still see there what it showed before.
    bar->InitIndex(index);
    // A row that cannot show its data must not cost the others.
    Guarded([&] { bar->Create(entry->data); },
            [&] { return "row " + std::to_string(index) + " of " + GetNode()->Name(); });
    bar->vo = entry;
    // The number in front is how `TakeRow` finds this row again in the pool.
    row->Name(std::to_string(index) + ": " + entry->barObj->Original()->Name());
    bars->Add(bar);
}

/// A row that is not in use, best the one that showed the entry last; else a new one.
Ref<Node> EndlessScrollView::TakeRow(Ref<EndlessScrollBarVo> entry, int index, Vector3 position) {
    if (RefList<Node> pool = initObjs->Get(entry->path); pool && !pool->IsEmpty()) {
        // The colon keeps index 3 from matching a row named for entry 30. When no name fits, the
        // row at place 0 is taken, whatever it showed.
        std::string name = std::to_string(index) + ":";
        int place = 0;
        for (int i = 0; i < pool->Count(); ++i)
            if (pool->At(i)->Name().rfind(name, 0) == 0) {
                place = i;
                break;
            }
        Ref<Node> row = pool->At(place);
        pool->RemoveAt(place);
        row->Position(position);
        row->Active(true);
        return row;
    }
    Ref<Node> row = entry->barObj->Instantiate(dragObject, position);
    Ref<EndlessScrollerBar> bar = row->Get<EndlessScrollerBar>();
    // Needed for new rows only, as pooled ones keep these fields.
    if (!bar->widget) bar->widget = row->Get<Widget>();
    if (!bar->boxCollider) {
        bar->boxCollider = row->GetOrAdd<TouchArea>();
        bar->widget->ResizesTouchArea(true);
    }
    return row;
}

void EndlessScrollView::RestoreObj(std::string path, Ref<Node> row) {
    if (!initObjs->Has(path)) initObjs->Set(path, New<List<Ref<Node>>>());
    initObjs->Get(path)->Add(row);
    row->Active(false);
}

Ref<EndlessScrollerBar> EndlessScrollView::GetBar(int index) {
    return bars->Find([&](const Ref<EndlessScrollerBar>& bar) { return bar->index == index; });
}

/// A move of the window only makes rows. Those far behind go when the list stands still.
void EndlessScrollView::OnScrollViewDragging(Ref<ClipPanel>) {
    if (!ifCallDragFunction || bars->IsEmpty()) return;
    const float start = WindowStart();
    // Rows are only added during a move.
    MakeRows(start);
    // The scroll view only knows the live rows, so it must not hold the content between the ends.
    scrollView->restrictWithinPanel = start <= 0 || start + WindowLength() >= totalHeight;
}

void EndlessScrollView::RemoveFarRows() {
    const Span near = RowsAt(WindowStart(), Tolerance);
    // Runs backwards so that `RemoveAt` does not shift rows still to be looked at. One row stays
    // in any case, because `OnScrollViewDragging` makes no rows while `bars` is empty.
    for (int i = bars->Count() - 1; i >= 0 && bars->Count() > 1; --i) {
        Ref<EndlessScrollerBar> bar = bars->At(i);
        if (bar->index >= near.first && bar->index < near.behind) continue;
        RestoreObj(bar->vo->path, bar->GetNode());
        bars->RemoveAt(i);
    }
}

// ---- jumps

void EndlessScrollView::MoveToIndex(int index) {
    // `clamp` needs a lower bound that is not above the upper one, which would be -1 here. This
    // also covers `MoveToEnd` on an empty list.
    if (datas->IsEmpty()) return;
    index = std::clamp(index, 0, datas->Count() - 1);
    MoveToOffset(OffsetAt(datas->At(index)->start + MarginAlong(barOffsetTop)));
}

void EndlessScrollView::MoveToEnd() { MoveToIndex(datas->Count() - 1); }

void EndlessScrollView::MoveToOffset(Vector2 offset) {
    SetUp();
    float place = Within(Along(offset));
    StopSpring();
    // All rows are given back and filled again, so `Create` runs even for entries that were in
    // view. `MakeRows` gets the place as an argument because the clip offset still has its old
    // value.
    PoolRows();
    MakeRows(place);

    Vector2 reached = OffsetAt(place);
    // Node and clip offset move against each other, so the window stays where it is on the screen
    // and the content shifts. For place 300 in a vertical list the node goes up by 300 and the
    // offset down by 300.
    panel->GetNode()->Position(originPos - Vector3(reached.x, reached.y));
    panel->ClipOffset(reached);
    startOffSet = reached;
    if (CheckEnd()) moveEndCallBack();
}

bool EndlessScrollView::CheckEnd() { return WindowStart() + WindowLength() >= totalHeight; }

int EndlessScrollView::TopIndex() {
    // Stands for the case that no live row reaches into the window; without entries the result is
    // -1. `bars` is in the order in which rows were made, not by index, hence the search for the
    // smallest.
    int top = datas->Count() - 1;
    float start = WindowStart();
    for (const Ref<EndlessScrollerBar>& bar : *bars)
        if (start < bar->vo->start + static_cast<float>(LengthOf(bar->vo))) top = std::min(top, bar->index);
    return top;
}

int EndlessScrollView::BottomIndex() {
    int bottom = 0;
    float end = WindowStart() + WindowLength();
    for (const Ref<EndlessScrollerBar>& bar : *bars)
        if (end > bar->vo->start) bottom = std::max(bottom, bar->index);
    return bottom;
}

// ---- glides

void EndlessScrollView::SetSpringOnStarted(Callback<void(Value)> callback) { cbSpringStarted = callback; }
void EndlessScrollView::SetSpringOnFinished(Callback<void(Value)> callback) { cbSpringFinished = callback; }

/// Neither a margin nor the content's end limits it.
void EndlessScrollView::SpringToIndex(int index, float duration) {
    // Also ends the call for the -1 that `NearestRow` gives without rows.
    if (index < 0 || index >= datas->Count()) return;
    GlideTo(OffsetAt(datas->At(index)->start), duration);
    tween->PlatForward();
    scrollView->momentum = {};
}

void EndlessScrollView::SpringOffset(Vector2 delta, float duration) {
    SetUp();
    float way = Along(delta), start = WindowStart();
    // Already at the end it would move towards, so there is no glide and neither spring callback
    // comes.
    if ((way > 0 && CheckEnd()) || (way < 0 && start <= 0)) return;
    Vector2 target = panel->ClipOffset() + delta;
    const float place = Within(Along(target));
    (vertical ? target.y : target.x) = vertical ? -place : place;
    GlideTo(target, duration);
    // Called before the glide starts, so it gets the entry at the top before the move.
    cbSpringStarted(TopIndex());
    tween->PlatForward();
    // What is left of a fling would push against the glide.
    scrollView->momentum = {};
}

/// Makes the glide ready; `PlatForward` starts it.
void EndlessScrollView::GlideTo(Vector2 target, float duration) {
    StopSpring();
    if (!tween) tween = GetNode()->GetOrAdd<TweenScrollView>();
    tween->pn = panel;
    // Stopped before `from` is read, so a new glide begins where a running one has brought the
    // list.
    tween->Stop();
    tween->from = panel->ClipOffset();
    tween->to = target;
    tween->duration = duration;
    tween->SetOnFinished(Bind(this, &EndlessScrollView::OnSpringFinish));
    springPanel->onFinished = Bind(this, &EndlessScrollView::OnSpringFinish);
}

void EndlessScrollView::OnSpringFinish() {
    // Only asks for the tidying; `OnFrame` does it, and calls `moveEndCallBack`, once the list
    // stands still.
    clicked = true;
    cbSpringFinished(TopIndex());
}

// ---- frames

void EndlessScrollView::OnFrame() {
    SetUp();
    TakeOnlyClaims();
    bool dragged = scrollView->Dragging();
    // True for one frame, the first without the finger; `lastFrameDragging` must therefore be
    // updated after this.
    bool dragEnded = lastFrameDragging && !dragged;
    if (pageCurl) {
        if (dragEnded && startOffSet != panel->ClipOffset()) TurnPage();
        if (!lastFrameDragging && dragged) startOffSet = panel->ClipOffset();
        // A finger has caught a running glide, so the page that it was heading for no longer
        // counts. `TurnPage` then goes to the nearest row instead.
        if (dragged && tween && tween->start) {
            tween->Stop();
            clicked = false;
            springInterrupted = true;
        }
    }
    if (dragEnded) clicked = true;
    lastFrameDragging = dragged;
    if (clicked && StandsStill()) {
        RemoveFarRows();
        // Before the callback, which may fill and move the list.
        clicked = false;
        moveEndCallBack();
    }
    // Stored last, so that `StandsStill` compares with the offset at the end of the frame before.
    lastOffsetRemove = panel->ClipOffset();
}

/// Between two fixed steps a glide rests for a frame, and a fling begins one frame after the finger left.
bool EndlessScrollView::StandsStill() {
    return panel->ClipOffset() == lastOffsetRemove && !(tween && tween->start) && scrollView->momentum == Vector2() &&
           !SpringPanel::Moves(scrollView->GetNode());
}

/// After a claim the rows move. Whoever taps on must not press what stands in the button's place now.
void EndlessScrollView::TakeOnlyClaims() {
    Ref<Node> pressed = Input::PointerPressed() ? Touches::Pressed() : nullptr;
    if (!pressed || !pressed->IsBelow(dragObject)) return;
    // Claim buttons stay usable in the time when other presses are lost, so a player can claim row
    // after row.
    if (pressed->Name() == ClaimButton) ++claims;
    else if (Clock::Time() < onlyClaimsUntil) Touches::Lose(pressed);
}

/// Pages are counted from where the drag began.
void EndlessScrollView::TurnPage() {
    int window = Number::ToInt(vertical ? panel->Height() : panel->Width());
    // Worked out at the first page turn and then kept: a window of 900 gives 90 here and a page of
    // 900.
    if (sensitive <= 0) sensitive = std::max(window / 10, 1);
    if (pageDis <= 0) pageDis = std::max(window, 1);
    if (springInterrupted) {
        SpringToIndex(NearestRow(), BackSeconds);
        springInterrupted = false;
        return;
    }
    // Points back to where the drag began, so a drag that is too short simply glides home by it.
    Vector2 way = startOffSet - panel->ClipOffset();
    float& along = vertical ? way.y : way.x;
    int pages = Number::ToInt(way.Length()) / pageDis + 1;
    bool turns = std::abs(along) >= static_cast<float>(sensitive);
    if (along == 0) return;
    // `along` refers into `way`, so this changes the glide itself. With pages of 900, a vertical
    // drag 200 down the list gives 200 - 900 = -700, which ends one page from the start. A drag of
    // 1000 counts as two pages: 1000 - 1800 = -800 ends at 1800.
    if (turns) along += static_cast<float>(along > 0 ? -pageDis * pages : pageDis * pages);
    SpringOffset(way, turns ? PageSeconds : BackSeconds);
}

/// The row whose corner is nearest to the window's start; -1 without rows.
int EndlessScrollView::NearestRow() {
    int nearest = -1;
    float best = 1e9f;
    for (const Ref<EndlessScrollerBar>& bar : *bars) {
        Vector3 middle = bar->GetNode()->Position();
        Vector2 corner{middle.x - static_cast<float>(bar->vo->widget->Width() / 2),
                       middle.y - static_cast<float>(bar->vo->widget->Height() / 2)};
        float distance = (corner - panel->ClipOffset()).Length();
        if (distance >= best) continue;
        best = distance;
        nearest = bar->index;
    }
    return nearest;
}
