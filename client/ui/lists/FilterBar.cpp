/*
 * Runs a strip of filters in which the entry at the marker is the chosen one. `Fill` lays out the
 * values and centres `All`, a tap glides its entry to the middle, and `Arrived` tells which value
 * stands at the marker.
 */
#include "client/ui/lists/FilterBar.h"

#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollBarVo.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr float GlideSeconds = 0.2f;
}

void FilterBar::Fill(Ref<EndlessScrollView> strip, std::string entry, Ref<List<int>> values) {
    strip->Remove();
    strip->AddChild(entry + "Empty", Spacer);
    for (int value : *values) strip->AddChild(entry, value);
    strip->AddChild(entry + "Empty", Spacer);
    strip->MoveToIndex(0);
    // One more than its place among the values, because the spacer is entry 0.
    int all = values->IndexOf(All) + 1;
    float window = strip->vertical ? strip->panel->Height() : strip->panel->Width();
    // Centres the entry between its own start and the next one's, which exists thanks to the last
    // spacer. With starts 400 and 500 and a window of 600, the place is 150.
    float place = (strip->datas->At(all)->start + strip->datas->At(all + 1)->start - window) / 2;
    strip->MoveToOffset(strip->vertical ? Vector2(0, -place) : Vector2(place, 0));
}

int FilterBar::Arrived(Ref<EndlessScrollView> strip, Ref<Node> marker, int chosen) {
    Ref<EndlessScrollerBar> nearest = ListTool::Nearest(strip, marker);
    int value = nearest ? Cast<FilterBar>(nearest)->pos : Spacer;
    return value == chosen ? Spacer : value;
}

void FilterBar::Mark(Ref<EndlessScrollView> strip, int chosen) {
    for (const Ref<EndlessScrollerBar>& bar : *strip->bars) Cast<FilterBar>(bar)->SetSelect(chosen);
}

void FilterBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    pos = data.Convert<int>();
    container->Active(pos != Spacer);
    // A reused row may still carry the mark of its former value.
    SetSelect(Spacer);
    ShowView();
}

void FilterBar::ShowView() {}

void FilterBar::SetSelect(int chosen) {
    imgSelect->Active(pos == chosen);
    imgUnSelect->Active(pos != chosen);
}

/// The marker stands in the middle of the strip's window.
void FilterBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (pos == Spacer) return;
    Ref<EndlessScrollView> strip = GetNode()->GetAbove<EndlessScrollView>();
    Vector3 place = strip->GetNode()->ToLocal(GetNode()->WorldPosition());
    Vector2 away = Vector2(place.x, place.y) - strip->panel->ClipOffset();
    (strip->vertical ? away.x : away.y) = 0;
    strip->SpringOffset(away, GlideSeconds);
}
