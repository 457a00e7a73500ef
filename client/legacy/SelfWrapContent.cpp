/*
 * Shows a list whose rows may differ in template and size, keeping only those near the window.
 * SetData gathers entries, Init makes rows until the window is full, and Fit, run on each clip
 * move, drops a row at one end and makes one at the other. A row's size is known once it has been
 * made; cells keeps it after the row is gone. Clear empties everything for another list.
 */
#include "client/legacy/SelfWrapContent.h"

#include "client/legacy/SelfScrollerView.h"
#include "client/prelude.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/ui/ScrollView.h"

void SelfWrapContent::OnCreate() {
    if (!panel) panel = GetNode()->Get<ClipPanel>();
    if (!scrollView) scrollView = GetNode()->Get<ScrollView>();
    if (!container) container = Node::Make("container", GetNode());
    panel->OnClipMove(Bind(this, &SelfWrapContent::OnMove));
    originPos = lastPos = panel->GetNode()->Position();
}

// ---- along the list, from its start on

bool SelfWrapContent::Vertical() { return scrollView->movement == ScrollView::Movement::Vertical; }

float SelfWrapContent::LengthOf(Ref<WarpCellVo> cell) {
    return static_cast<float>(Vertical() ? cell->height : cell->width);
}

// Grows along the list in both directions: a vertical row at y -250 gives 250.
float SelfWrapContent::PlaceOf(Ref<Node> row) { return Vertical() ? -row->Position().y : row->Position().x; }

// ---- filling

void SelfWrapContent::SetData(std::string path, Value data) {
    Ref<WarpDataVo> entry = New<WarpDataVo>();
    entry->resPath = path;
    entry->data = data;
    datas->Add(entry);
}

void SelfWrapContent::Clear() {
    lastPos = originPos;
    datas->Clear();
    cells->Clear();
    // Counting down works whether a destroyed child leaves the container at once or later.
    for (int i = container->ChildCount() - 1; i >= 0; --i) container->Child(i)->Destroy();
}

void SelfWrapContent::Init() {
    float window = Vertical() ? panel->Height() : panel->Width(), made = 0;
    cells->Clear();
    cells->Resize(datas->Count());
    // Goes one row past an exact fit: rows of 100 in a window of 300 make 4, since 300 still
    // passes.
    for (int i = 0; i < datas->Count() && made <= window; ++i) {
        MakeRow(i, made);
        made += LengthOf(cells->At(i));
    }
}

Ref<Node> SelfWrapContent::MakeRow(int index, float place) {
    Ref<WarpDataVo> entry = datas->At(index);
    Ref<Template> original = Cast<Template>(Resources::Load(entry->resPath));
    Ref<Node> row = original->Instantiate(container, Vertical() ? Vector3(0, -place) : Vector3(place, 0));
    Ref<SelfScrollerBar> bar = row->Get<SelfScrollerBar>();
    // Measured the first time only; a row made again keeps the old lengths, on which the places of
    // all later rows rest.
    if (!cells->At(index)) {
        Ref<WarpCellVo> cell = New<WarpCellVo>();
        Ref<Widget> widget = row->Get<Widget>();
        cell->resPath = entry->resPath;
        cell->data = entry->data;
        cell->width = widget->Width();
        cell->height = widget->Height();
        cell->scrollerBar = bar;
        cells->At(index) = cell;
    }
    if (bar) bar->Create(entry->data);
    row->Name(std::to_string(entry->data.Get<int>()));
    return row;
}

// ---- moves

void SelfWrapContent::OnMove(Ref<ClipPanel>) { Fit(); }

void SelfWrapContent::Fit() {
    Vector3 position = panel->GetNode()->Position();
    // Positive when the view goes further along the list, which means the panel moves up or to the
    // left.
    float moved = Vertical() ? position.y - lastPos.y : lastPos.x - position.x;
    lastPos = position;
    // A row that was destroyed in this frame still stands among the others.
    Ref<Node> first, last;
    for (int i = 0; i < container->ChildCount(); ++i) {
        Ref<Node> row = container->Child(i);
        if (row->Dying()) continue;
        if (!first) first = row;
        last = row;
    }
    if (moved == 0 || !first) return;

    int firstIndex = GetNowIndex(first), lastIndex = GetNowIndex(last);
    if (firstIndex < 0 || lastIndex < 0) return;
    // The window's edges in the same measure as PlaceOf, so they can be compared with rows
    // directly.
    float start = Vertical() ? position.y - originPos.y : originPos.x - position.x;
    float end = start + (Vertical() ? panel->Height() : panel->Width());
    float firstPlace = PlaceOf(first), lastPlace = PlaceOf(last);
    if (moved > 0) {
        float behind = lastPlace + LengthOf(cells->At(lastIndex));
        // With start at 250, a first row at 100 of length 100 ends at 200 and goes.
        if (start > firstPlace + LengthOf(cells->At(firstIndex))) first->Destroy();
        if (end >= behind && lastIndex + 1 < datas->Count()) MakeRow(lastIndex + 1, behind);
    } else {
        if (end < lastPlace) last->Destroy();
        if (start < firstPlace && firstIndex > 0) {
            // The row before the first was made earlier, as rows arise in order from 0, so its
            // cell is there.
            float length = LengthOf(cells->At(firstIndex - 1));
            // Ends where the old first row begins, and becomes the first child, because first and
            // last are taken from the order of children.
            MakeRow(firstIndex - 1, firstPlace - length)->Place(0);
        }
    }
}

/// By where the row stands, exactly.
int SelfWrapContent::GetNowIndex(Ref<Node> row) {
    float place = 0;
    for (int i = 0; i < cells->Count(); ++i) {
        // Empty cells lie only behind the furthest row made so far, so skipping them leaves the
        // sum right.
        if (!cells->At(i)) continue;
        // Places are sums of whole lengths, which floats hold exactly up to 16777216: lengths of
        // 100 and 60 put index 2 at 160.
        if (place == PlaceOf(row)) return i;
        place += LengthOf(cells->At(i));
    }
    return -1;
}
