#include "client/ui/controls/TallWindow.h"

#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/controls/Spread.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/draw/Screen.h"
#include "engine/ui/ScrollView.h"

namespace {
/// A shorter list holds few things, and would only show more of its ground.
constexpr float LeastHeight = 510;
/// Below the end of a text or of the last row, and what remains of a window's list at least.
constexpr float EndMargin = 24, Shortest = 220;

void Rise(const Ref<Node>& node, float distance) { node->Position(node->Position() + Vector3(0, distance)); }

bool KeepsContent(const Ref<Node>& list) { return list->Get<ScrollView>() && !list->Get<EndlessScrollView>(); }

/// The template knows its whole content; else code adds the rows.
bool HoldsText(const Ref<ClipPanel>& list) {
    return KeepsContent(list->GetNode()) && !list->GetNode()->GetBelow<Label>()->IsEmpty();
}

Ref<ClipPanel> LargestList(const Ref<Node>& window) {
    Ref<ClipPanel> largest;
    for (const Ref<ClipPanel>& list : *window->GetBelow<ClipPanel>())
        if (list->Clipping() && (!largest || list->Height() > largest->Height())) largest = list;
    return largest && largest->Height() >= LeastHeight ? largest : nullptr;
}

float SpareRoom() {
    float notch = GameMain::instance ? GameMain::instance->notchSize.y : 0;
    return Screen::ActiveHeight() - Screen::DesignHeight - 2 * notch;
}

/// The rows of a window without pages; another page may need more room.
Ref<EndlessScrollView> OnlyRows(const Ref<Node>& window) {
    RefList<EndlessScrollView> lists = window->GetBelow<EndlessScrollView>();
    bool paged = !window->GetBelow<SelectGroup>()->IsEmpty();
    return lists->Count() == 1 && lists->First()->vertical && !paged ? lists->First() : nullptr;
}

void GrowList(const Ref<ClipPanel>& list, float room) {
    Region region = list->BaseClipRegion();
    list->BaseClipRegion({region.x, region.y, region.width, region.height + room});
    Ref<Node> node = list->GetNode();
    if (Ref<EndlessScrollView> rows = node->Get<EndlessScrollView>()) return rows->Resize();
    if (!KeepsContent(node)) return;
    for (int i = 0; i < node->ChildCount(); ++i) Rise(node->Child(i), room / 2);
}

void GrowWidget(const Ref<Widget>& widget, float room) {
    widget->ResizesTouchArea(true);
    widget->Height(widget->Height() + Number::ToInt(room));
}

void Grow(const Ref<Node>& window, const Ref<ClipPanel>& list, float room);

/// Makes room around the list, which reaches from `bottom` to `top` in the space of `parent`. A group with another
/// large list is the page of another tab, and grows around its own.
void MakeRoom(const Ref<Node>& parent, const Ref<ClipPanel>& list, float bottom, float top, float room) {
    for (int i = 0; i < parent->ChildCount(); ++i) {
        Ref<Node> node = parent->Child(i);
        float y = node->Position().y;
        Ref<Widget> widget = node->Get<Widget>();
        if (widget && static_cast<float>(widget->Height()) >= Screen::ActiveHeight()) continue;  // the shade
        float half = widget ? static_cast<float>(widget->Height()) / 2 : 0;
        bool isGround = widget && y - half <= bottom && y + half >= top;
        bool isGroup = !widget && (!node->Get<ClipPanel>() || !node->Get<ClipPanel>()->Clipping());
        if (node == list->GetNode()) {
            GrowList(list, room);
        } else if (Ref<Spread> page = node->Get<Spread>()) {
            page->By(room);
        } else if (y >= top || y <= bottom) {
            Rise(node, y >= top ? room / 2 : -room / 2);
        } else if (isGround || isGroup) {
            if (isGround) GrowWidget(widget, room);
            Ref<ClipPanel> own = LargestList(node);
            if (own && own != list) {
                Grow(node, own, room);
            } else {
                MakeRoom(node, list, bottom - y, top - y, room);
            }
        }
    }
}

void Grow(const Ref<Node>& window, const Ref<ClipPanel>& list, float room) {
    if (std::abs(room) < 1) return;
    Vector3 scrolled(0, list->ClipOffset().y);
    float middle = window->ToLocal(list->GetNode()->ToWorld(scrolled)).y, half = list->Height() / 2;
    MakeRoom(window, list, middle - half, middle + half, room);
}
}

void TallWindow::OnCreate() {
    Ref<ClipPanel> list = grows ? LargestList(GetNode()) : nullptr;
    if (list && !HoldsText(list)) Grow(GetNode(), list, SpareRoom());
}

/// How long a text is shows only now, and it needs no more room than that.
void TallWindow::OnStart() {
    Ref<ClipPanel> list = grows ? LargestList(GetNode()) : nullptr;
    if (!list || !HoldsText(list)) return;
    Region text = list->GetNode()->Get<ScrollView>()->Bounds(), shown = list->BaseClipRegion();
    float hidden = shown.y - shown.height / 2 - (text.y - text.height / 2);
    float least = fits ? Shortest - list->Height() : 0;
    Grow(GetNode(), list, std::clamp(hidden + EndMargin, std::min(least, 0.0f), std::max(SpareRoom(), 0.0f)));
}

/// By now the panel has filled the list that it opened with.
void TallWindow::OnLateFrame() {
    if (!filled) {
        filled = true;
        Ref<EndlessScrollView> list = grows ? OnlyRows(GetNode()) : nullptr;
        if (!list || list->totalHeight == 0) return;
        unused = std::max(list->panel->Height() - std::max(list->totalHeight + EndMargin, Shortest), 0.0f);
        Grow(GetNode(), list->panel, -unused);
        rows = list;
    } else if (Ref<EndlessScrollView> list = unused > 0 ? rows.Lock() : nullptr) {
        float missing = std::min(list->totalHeight + EndMargin - list->panel->Height(), unused);
        if (missing < 1) return;
        unused -= missing;
        Vector2 place = list->panel->ClipOffset();
        list->MoveToOffset({});  // where a list stands while it is scrolled is not its place in the window
        Grow(GetNode(), list->panel, missing);
        list->MoveToOffset(place);
    }
}

void TallWindow::Fit(const Ref<Node>& window, const Ref<ClipPanel>& list, float length) {
    float largest = list->Height() + std::max(SpareRoom(), 0.0f);
    Grow(window, list, std::clamp(length + EndMargin, Shortest, largest) - list->Height());
}
