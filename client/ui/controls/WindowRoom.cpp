/*
 * Decides at creation whether the height follows one list or text, takes all the spare room or
 * stays as drawn, and carries that out in the late frames. Heights are handled as `room`, the
 * difference from the template's height, so a negative one means a smaller window. The first
 * length that can be measured may shrink the window; later ones only raise `room`, up to what the
 * screen has left.
 */
#include "client/ui/controls/WindowRoom.h"

#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EmptyNote.h"
#include "client/ui/lists/RowWindow.h"
#include "client/ui/popups/Toasts.h"
#include "engine/draw/Screen.h"
#include "engine/ui/ScrollView.h"

#include <algorithm>

namespace {
/// Below the end of a text or of the last row, and what remains of a window's list at least.
constexpr float EndMargin = 24, Shortest = 220;

float NotchHeight() { return GameMain::instance ? GameMain::instance->notchSize.y : 0; }

// A screen 200 higher than the design with a notch of 80 leaves 120. The result is negative on a
// screen that is too short.
float SpareRoom() { return Screen::ActiveHeight() - Screen::DesignHeight - NotchHeight(); }

/// All around it grows as well.
bool GrowsWith(const Ref<Node>& window, const Ref<ClipPanel>& list) {
    for (Ref<Node> node = list->GetNode(); node && node != window; node = node->Parent()) {
        Ref<Anchor> anchor = node->Get<Anchor>();
        // An anchor on the way must grow. Without one, a widget breaks the chain and so does the
        // list itself, while a plain node is passed over.
        if (anchor ? !anchor->Grows() : node->Get<Widget>() || node == list->GetNode()) return false;
    }
    return list->Clipping();
}
}

void WindowRoom::OnCreate() {
    StandBelowNotch();
    RefList<ClipPanel> lists = NewList();
    Ref<RowWindow> rows;
    for (const Ref<ClipPanel>& list : *GetNode()->GetBelow<ClipPanel>()) {
        if (!grows || !GrowsWith(GetNode(), list)) continue;
        lists->Add(list);
        if (!rows) rows = list->GetNode()->Get<RowWindow>();
    }
    // Counts all lists of rows below the window, also those that were left out of `lists`.
    const bool onePage =
        GetNode()->GetBelow<RowWindow>()->Count() == 1 && (fits || GetNode()->GetBelow<SelectGroup>()->IsEmpty());
    if (lists->Count() == 1 && (!rows || (rows->RunsDown() && onePage))) {
        content = lists->First();
        drawn = lists->First()->Height();
    } else if (rows) {
        takesAll = true;
        Take(SpareRoom());
    }
}

/// The panel has filled by now what it opened with. Later the window only grows, so that nothing jumps away.
void WindowRoom::OnLateFrame() {
    StandBelowNotch();
    if (takesAll) return Take(SpareRoom());
    Ref<ClipPanel> list = content.Lock();
    float length = list ? ContentLength() : 0;
    if (list && length == 0) length = NoteLength();
    // A list that is gone also ends here with 0, which guards the use of `list` below. `fitted`
    // stays unset until there is something to measure.
    if (length == 0) return;
    const bool rows = bool(list->GetNode()->Get<RowWindow>());
    const float most = rows ? SpareRoom() : std::max(SpareRoom(), 0.0f);
    // The `min` keeps the lower bound from passing the upper one, which `std::clamp` does not
    // allow. A text without `fits` gets 0 and so never shrinks.
    const float least = rows || fits ? std::min(Shortest - drawn, most) : 0;
    // With 600 drawn and 200 spare, rows of 700 need 724 and take 124. Rows of 100 would give -476
    // but stop at -380, which leaves the list 220 high.
    const float needed = std::clamp(length + EndMargin - drawn, least, most);
    if (fitted) return Take(std::min(std::max(needed, room), most));
    fitted = true;
    Take(needed);
    Toasts::GiveWay();  // the title has moved
}

void WindowRoom::StandBelowNotch() {
    const float now = NotchHeight() / 2;
    // Moves by the change since the last call, so that repeated calls do not add up. A notch of 80
    // lowers the window by 40 once; when it goes, the window rises by 40.
    if (now != lowered) GetNode()->Position(GetNode()->Position() + Vector3(0, lowered - now));
    lowered = now;
}

void WindowRoom::Expect(float length) {
    Ref<ClipPanel> list = content.Lock();
    if (!list) return;
    // Without `content` the late frames find no length and leave this height alone.
    content = nullptr;
    Take(std::clamp(length + EndMargin, Shortest, drawn + std::max(SpareRoom(), 0.0f)) - drawn);
}

/// Of the rows or of what stands in their place, or of the text.
float WindowRoom::ContentLength() {
    Ref<ClipPanel> list = content.Lock();
    if (Ref<RowWindow> rows = list->GetNode()->Get<RowWindow>()) {
        Ref<Node> sign = GetNode()->FindBelow("objEmpty");
        const bool empty = rows->ContentLength() == 0 && sign && sign->Active() && sign->Get<Widget>();
        return empty ? static_cast<float>(sign->Get<Widget>()->Height()) : rows->ContentLength();
    }
    const Region text = list->GetNode()->Get<ScrollView>()->Bounds(), shown = list->BaseClipRegion();
    if (text.height <= 0) return 0;
    // From the top of the clip region down to the lower end of the text, so a gap above the text
    // counts too. A region of 400 around 0 and a text of 300 around 40 give 200 - (40 - 150) =
    // 310.
    return shown.y + shown.height / 2 - (text.y - text.height / 2);
}

float WindowRoom::NoteLength() {
    for (const Ref<EmptyNote>& note : *GetNode()->GetBelow<EmptyNote>())
        if (note->GetNode()->ActiveInTree()) return static_cast<float>(note->GetNode()->Get<Widget>()->Height());
    return 0;
}

void WindowRoom::Take(float height) {
    room = height;
    Grow({height / 2, height / 2});
}
