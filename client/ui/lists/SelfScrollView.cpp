/*
 * Shows many entries through a few rows that go from one end of the window to the other.
 * `AddChild` collects the entries and makes rows until there are `viewNum`; the first row gives
 * the pitch if none was set. A drag changes `dragObjectPos`, after which `Recycle` moves rows and
 * `Settle` brings the list back to its content, while a jump shows another range at once through
 * `ShowFrom`. `startIndex` and `endIndex` bound the entries that the rows in `al` show, so all
 * three have to change together.
 */
#include "client/ui/lists/SelfScrollView.h"

#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/controls/AdaptiveUI.h"
#include "client/ui/lists/ScrollChildArray.h"
#include "client/ui/lists/SelfScrollBar.h"
#include "client/ui/tweens/TweenFinished.h"
#include "engine/assets/Template.h"
#include "engine/scene/Input.h"
#include "engine/ui/TouchArea.h"

#include <algorithm>
#include <cmath>

namespace {
constexpr float RowDepth = -0.001f;
constexpr float SlideSeconds = 0.35f;
constexpr float SlideDelay = 0.4f;  // for every row that is still sliding
}

/// A list on a hidden page may be filled before it starts.
void SelfScrollView::SetUp() {
    // Filling, emptying and each frame come through here, so the parts are made only the first
    // time.
    if (!al) {
        al = New<ScrollChildArray>();
        if (!uiPanel) uiPanel = GetNode()->Get<ClipPanel>();
        if (!dragObject) dragObject = Node::Make("dragObject", GetNode());
    }
    FollowWindow();
}

/// The window may grow at any time.
void SelfScrollView::FollowWindow() {
    const float length = !uiPanel ? 0 : RunsDown() ? uiPanel->Height() : uiPanel->Width();
    if (length == window) return;
    // A `seeSize` that was set beforehand keeps its distance to the panel's length: 600 in a panel
    // of 640 becomes 660 when the panel grows to 700.
    if (seeSize == 0) seeSize = length;
    else if (window != 0) seeSize += length - window;
    window = length;
    if (spaceSize <= 0) return;
    viewNum = RowsInWindow();
    // Rows of a list with `maxChild` may stand in the middle, and `ShowFrom` would move them to
    // their scrolling places.
    if (al->length == 0 || maxChild != 0) return;
    ClampOffset();
    dragObject->Position(dragObjectPos);
    ShowFrom(startIndex);
}

// Two more than the window's length holds, for the rows cut by its edges: 640 with a pitch of 100
// gives 8.
int SelfScrollView::RowsInWindow() { return Number::ToInt(seeSize / spaceSize + 2); }

void SelfScrollView::OnStart() {
    SetUp();
    uiCamera = UIManager::instance ? Panels().uiCamera : nullptr;
    AdaptiveResetUI();
    mvRate = 1 / Screen::PixelsPerUnit();
    Ref<UIDataModel> lists = Data().uiData;
    ++lists->scrollGroupNum;
    --lists->nowGroupIndex;
    counted = true;
}

/// A list that a tap on its own row hides never sees the finger leave.
void SelfScrollView::OnDisable() { draging = false; }

void SelfScrollView::OnDestroy() { Destroy(); }

void SelfScrollView::Destroy() {
    if (!counted) return;
    // `Destroy` may be called before `OnDestroy` calls it again, and the list must leave the count
    // only once.
    counted = false;
    Ref<UIDataModel> lists = Data().uiData;
    if (--lists->scrollGroupNum == 0) lists->nowGroupIndex = 0;
}

void SelfScrollView::AdaptiveResetUI() {
    if (RunsDown() || !uiPanel) return;
    Region region = uiPanel->BaseClipRegion();
    region.width = region.width * static_cast<float>(AdaptiveUI::width) / AdaptiveUI::ManualWidth;
    uiPanel->BaseClipRegion(region);
    seeSize = std::min(seeSize, region.width);
    // `FollowWindow` compares the panel's length with this, so it has to be the adapted width.
    window = region.width;
}

// ---- places

bool SelfScrollView::RunsDown() { return movement == Movement::Vertical; }

int SelfScrollView::EntryCount() { return vos->Count(); }
float SelfScrollView::StartOf(int entry) { return spaceSize * static_cast<float>(entry); }
float SelfScrollView::WindowLength() { return seeSize; }

float SelfScrollView::Offset() { return RunsDown() ? dragObjectPos.y : -dragObjectPos.x; }

void SelfScrollView::SetOffset(float offset) {
    if (RunsDown()) dragObjectPos.y = offset;
    else dragObjectPos.x = -offset;
}

/// A list that is shorter than its window stands at the window's start when it is vertical, else at its end.
void SelfScrollView::ClampOffset() {
    // Sideways, entries of 300 in a window of 500 give an offset of -200: `Within` answers 0, and
    // the difference is smaller.
    SetOffset(RunsDown() ? Within(Offset()) : std::min(Within(Offset()), childSize - seeSize));
}

void SelfScrollView::DragObjectMove(Vector3 position) {
    dragObject->Position(position);
    dragObjectPos = position;
}

/// Upwards or to the right.
float SelfScrollView::PlaceOf(int entry) {
    // Counted from the window's middle to the row's: with a window of 600 and a pitch of 100,
    // entry 0 is at 250 and entry 1 at 150, or at -250 and -150 sideways.
    float place = seeSize / 2 - spaceSize / 2 - spaceSize * static_cast<float>(entry);
    return RunsDown() ? place : -place;
}

float SelfScrollView::CentredPlaceOf(int row) {
    // The rows spread evenly around 0. Downwards with a pitch of 100, three stand at 100, 0 and
    // -100, and four at 150, 50, -50 and -150.
    float place = spaceSize * static_cast<float>(maxChild / 2 - row);
    if (maxChild % 2 == 0) place -= spaceSize / 2;
    return RunsDown() ? place : -place;
}

// Only the coordinate along the list changes; the other and the depth stay as `otherPos` has them.
void SelfScrollView::PlaceAt(Ref<Node> row, float along) {
    (RunsDown() ? otherPos.y : otherPos.x) = along;
    row->Position(otherPos);
}

void SelfScrollView::PerfectSee() {
    if (seeSize <= spaceSize * static_cast<float>(maxChild)) return;
    for (int i = 0; i < maxChild; ++i) PlaceAt(al->list->At(i), CentredPlaceOf(i));
}

// ---- filling

Ref<Node> SelfScrollView::AddChild(Ref<Template> original, Value data, Vector3 tweenStart) {
    SetUp();
    if (!instant) {
        // Kept for the rows that `ShowFrom` makes later. `Remove` forgets it, so the next filling
        // may bring another template.
        instant = original;
        otherPos = {0, 0, RowDepth};
    }
    // The data goes in before the row is made, because `Show` reads it from `vos`.
    vos->Add(data);
    Ref<Node> row;
    if (al->length < viewNum) {
        row = original->Instantiate(dragObject);
        AddChild(row);
        if (!hadPlayTween && startTweenType == StartTweenType::TweenPostion) SlideIn(row, tweenStart);
    } else {
        // Nothing here clears this flag, so once the window has been full, rows no longer slide
        // in, even after a `Remove`.
        hadPlayTween = true;
    }
    childSize = spaceSize * static_cast<float>(vos->Count());
    return row;
}

void SelfScrollView::AddChild(Ref<Node> row) {
    Admit(row);
    if (spaceSize == 0) MeasurePitch(row);
    bool centred = maxChild != 0 && seeSize >= spaceSize * static_cast<float>(maxChild);
    // The row joins `al` only further down, so `al->length` is still its own index.
    PlaceAt(row, centred ? CentredPlaceOf(al->length) : PlaceOf(al->length));
    Show(row, endIndex);
    al->Add(row);
    ++endIndex;
    viewSize = spaceSize * static_cast<float>(al->length);
}

/// A new row becomes one of this list's.
void SelfScrollView::Admit(Ref<Node> row) {
    Adopt(row);
    Tools::ChangeMaskLayer(row, dragObject->Layer());
    // The group's number is taken with the first row; by it `HitsOwnRow` tells this list's rows
    // from those of others.
    if (scrollGroupIndex == 0) scrollGroupIndex = ++Data().uiData->scrollGroupIndex;
    row->Get<SelfScrollBar>()->Group = scrollGroupIndex;
}

void SelfScrollView::Adopt(Ref<Node> row) {
    row->Parent(dragObject);
    row->Scale({1, 1, 0});
}

void SelfScrollView::Show(Ref<Node> row, int entry) {
    row->Get<SelfScrollBar>()->Create(vos->At(entry));
    row->Name("bar" + std::to_string(entry));
}

/// Once for the life of the list.
void SelfScrollView::MeasurePitch(Ref<Node> row) {
    Ref<TouchArea> area = row->Get<TouchArea>();
    if (!area) {
        area = row->Add<TouchArea>();
        if (Ref<Widget> widget = row->Get<Widget>()) widget->ResizesTouchArea(true);
    }
    spaceSize = RunsDown() ? area->Height() : area->Width();
    // The row count divides by the pitch, so a row without length leaves `viewNum` as it was.
    if (spaceSize > 0) viewNum = RowsInWindow();
}

/// From one window's length and a row away, one row after the other.
void SelfScrollView::SlideIn(Ref<Node> row, Vector3 tweenStart) {
    int sliding = 0;
    for (int i = 0; i < al->length; ++i)
        if (Ref<TweenFinished> mark = al->list->At(i)->Get<TweenFinished>(); mark && !mark->hadFinished) ++sliding;
    // Added after the count, so that the new row, which is already in `al`, does not wait for
    // itself.
    Ref<TweenFinished> mark = row->GetOrAdd<TweenFinished>();
    // `AddChild` has already put the row in its place, which is where the slide ends.
    Vector3 place = row->Position();
    Vector3 from = RunsDown() ? Vector3(tweenStart.x, place.y - seeSize - spaceSize, tweenStart.z)
                              : Vector3(place.x + seeSize + spaceSize, tweenStart.y, tweenStart.z);
    row->Position(from);
    Ref<TweenPosition> tween = TweenPosition::Begin(row, SlideSeconds, place);
    // With two rows still sliding, the next sets off after 0.8 seconds.
    tween->delay = SlideDelay * static_cast<float>(sliding);
    // Rows from below never count as arrived, so each of them comes later than the one before.
    if (!RunsDown()) tween->AddOnFinished(Bind(mark, &TweenFinished::FinishTween));
}

void SelfScrollView::Remove() {
    SetUp();
    for (int i = 0; i < al->length; ++i) {
        al->list->At(i)->Get<SelfScrollBar>()->Remove();
        al->list->At(i)->Destroy();
    }
    al->Clear();
    // A tween that is still running would carry the emptied list away from its start again.
    StopSettling();
    DragObjectMove({});
    startIndex = endIndex = 0;
    vos->Clear();
    instant = nullptr;
}

int SelfScrollView::GetChildNum() { return vos->Count(); }
void SelfScrollView::SetCheck(bool check) { blCheckRay = check; }

bool SelfScrollView::CheckEnd() {
    // True from one pitch before the end: 20 entries of 100 in a window of 600 end at offset 1400,
    // and this answers from 1300 on. Sideways it is always false.
    return RunsDown() && dragObject->Position().y >= spaceSize * static_cast<float>(vos->Count()) - seeSize - spaceSize;
}

// ---- jumps

/// From this entry on the window is full to the end.
int SelfScrollView::LastFullWindow() { return std::max(vos->Count() - Number::ToInt(seeSize / spaceSize + 1), 0); }

/// The window's far edge falls between two rows.
void SelfScrollView::MoveToIndex(int index) {
    if (vos->IsEmpty() || spaceSize <= 0) return;
    ifEnd = false;
    index = std::clamp(index, 0, LastFullWindow());
    // With a pitch of 100 and a window of 640, index 3 gives 400 - 40 = 360, so the window ends at
    // 1000, just where entry 9 does.
    SetOffset(StartOf(index + 1) - std::fmod(seeSize, spaceSize));
    ClampOffset();
    dragObject->Position(dragObjectPos);
    ShowFrom(index);
    moveEndCallBack();
}

/// Near the end the spare rows show what is before.
void SelfScrollView::ShowFrom(int entry) {
    while (al->length < std::min(viewNum, vos->Count())) {
        Ref<Node> row = instant->Instantiate(dragObject);
        Admit(row);
        al->Add(row);
    }
    // With 20 entries and 8 rows the range starts at 12 at the latest, so a jump to 13 shows that
    // entry in the second row.
    startIndex = endIndex = std::max(std::min(entry, vos->Count() - al->length), 0);
    for (int i = 0; i < al->length; ++i, ++endIndex) {
        PlaceAt(al->list->At(i), PlaceOf(endIndex));
        Show(al->list->At(i), endIndex);
    }
    viewSize = spaceSize * static_cast<float>(al->length);
}

void SelfScrollView::MoveToEnd() {
    if (vos->IsEmpty() || spaceSize <= 0) return;
    MoveToIndex(LastFullWindow());
    // `MoveToIndex` clears the flag, so it is set afterwards; `moveEndCallBack` still finds it
    // false.
    ifEnd = true;
}

// ---- the finger

void SelfScrollView::OnFrame() {
    SetUp();
    if (!dragObject || childSize <= seeSize || spaceSize <= 0) return;
    float pointer = RunsDown() ? Input::Pointer().y : Input::Pointer().x;
    if (Input::PointerPressed()) {
        draging = !blCheckRay || HitsOwnRow();
        if (!draging) return;
        lastClick = {Input::Pointer().x, Input::Pointer().y};
        ifEnd = false;
        startPoint = pointer;
        StopSettling();
        // A press may interrupt the settling, and `dragObjectPos` then holds its goal. The drag
        // has to go on from where the list really is.
        dragObjectPos = dragObject->Position();
    }
    if (!draging) return;
    mvPoint = pointer - startPoint;
    // The start follows the finger, so each frame adds only the step since the one before.
    startPoint = nowPoint = pointer;
    (RunsDown() ? dragObjectPos.y : dragObjectPos.x) += mvPoint * mvRate;
    if (Input::PointerHeld()) dragObject->Position(dragObjectPos);
    Recycle();
    // On release the node was not moved above; the tween takes it from its last place to the
    // clamped one.
    if (!Input::PointerHeld()) Settle();
}

/// Whether the finger is on one of the list's rows, or on something inside one.
bool SelfScrollView::HitsOwnRow() {
    Ref<TouchArea> hit = ClipPanel::HitTest(Screen::ToWorld(Input::Pointer()));
    for (Ref<Node> node = hit ? hit->GetNode() : nullptr; node; node = node->Parent()) {
        if (Ref<SelfScrollBar> bar = node->Get<SelfScrollBar>(); bar && bar->Group == scrollGroupIndex) return true;
        // A panel that is reached before a row of this list keeps the touch to itself, even when
        // it lies inside such a row.
        if (node->Get<ClipPanel>()) return false;
    }
    return false;
}

/// Rows that the window left behind go to its other end. It may be off the content, to which it returns.
void SelfScrollView::Recycle() {
    const Span shown = EntriesAt(Within(Offset()));
    // With a pitch of 100, a window of 640 at offset 250 touches entries 2 to 8. Rows that showed
    // 0 to 7 then need one move, and show 1 to 8.
    while (endIndex < shown.behind) {
        // Raised before the call, because `PushChild` reckons the row's place from `startIndex`
        // and the rows that are left.
        ++startIndex;
        PushChild(al->RemoveAt(0));
    }
    while (startIndex > shown.first) {
        --startIndex;
        UnShiftChild(al->RemoveAt(al->length - 1));
    }
}

void SelfScrollView::PushChild(Ref<Node> row) {
    Adopt(row);
    PlaceAt(row, PlaceOf(startIndex + al->length));
    Show(row, endIndex);
    al->Add(row);
    ++endIndex;
    ChangeCall();
}

void SelfScrollView::UnShiftChild(Ref<Node> row) {
    Adopt(row);
    // The place is taken from the row that is still the first, so the new one may join `al` only
    // afterwards.
    Vector3 first = al->list->At(0)->Position();
    PlaceAt(row, RunsDown() ? first.y + spaceSize : first.x - spaceSize);
    Show(row, startIndex);
    al->AddAt(row, 0);
    --endIndex;
    ChangeCall();
}

void SelfScrollView::Settle() {
    draging = false;
    ClampOffset();
    // The tween runs even if the list is already in its place, because its end is what calls
    // `moveEndCallBack`.
    Ref<TweenPosition> tween = TweenPosition::Begin(dragObject, RunsDown() ? 0.01f : 0.3f, dragObjectPos);
    tween->SetOnFinished(Bind(this, &SelfScrollView::MoveEnded));
}

void SelfScrollView::StopSettling() {
    if (Ref<TweenPosition> tween = dragObject->Get<TweenPosition>()) tween->Enabled(false);
}

void SelfScrollView::MoveEnded() { moveEndCallBack(); }
