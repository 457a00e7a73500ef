/*
 * Lets a few child nodes stand for a long row of items by moving them from one end to the other as
 * the panel scrolls. `Arrange` comes first: it picks the axis, subscribes to the panel's moves and
 * lines up the children. From then on each move runs `Wrap`, and a child that gets a new place is
 * reported through `showItem` with the item number worked out from that place.
 */
#include "engine/ui/WrapContent.h"

#include "engine/base/Guard.h"
#include "engine/ui/ScrollView.h"

#include <algorithm>
#include <cmath>

void WrapContent::Arrange() {
    Ref<ClipPanel> panel = GetNode()->GetAbove<ClipPanel>();
    Ref<ScrollView> view = GetNode()->GetAbove<ScrollView>();
    vertical_ = !view || view->movement == ScrollView::Movement::Vertical;
    if (panel_ != panel) {
        // Without this, a node that came under another panel would still follow the old one.
        if (panel_) panel_->RemoveClipMove(Bind(this, &WrapContent::OnMove));
        panel_ = panel;
        if (panel_) panel_->AddClipMove(Bind(this, &WrapContent::OnMove));
    }
    items_.clear();
    for (int i = 0; i < GetNode()->ChildCount(); ++i)
        if (Ref<Node> child = GetNode()->Child(i); child && !child->Dying()) items_.push_back(child);
    auto place = [this](const Ref<Node>& item) { return vertical_ ? item->Position().y : item->Position().x; };
    std::stable_sort(items_.begin(), items_.end(),
                     [&](const Ref<Node>& a, const Ref<Node>& b) { return place(a) < place(b); });
    for (size_t i = 0; i < items_.size(); ++i) {
        auto at = static_cast<float>((lowest + static_cast<int>(i)) * itemSize);
        items_[i]->Position(vertical_ ? Vector3(0, at) : Vector3(at, 0));
        Show(i);
    }
}

void WrapContent::OnMove(Ref<ClipPanel>) { Wrap(); }

void WrapContent::Wrap() {
    if (!panel_ || itemSize <= 0 || items_.empty()) return;
    Region window = panel_->Window();
    Vector3 middle = GetNode()->ToLocal(panel_->GetNode()->ToWorld({window.x, window.y}));
    float centre = vertical_ ? middle.y : middle.x;
    // The nodes together are that long: one that is more than half of it away belongs to the other end.
    auto length = static_cast<float>(static_cast<int>(items_.size()) * itemSize);
    for (size_t i = 0; i < items_.size(); ++i) {
        Vector3 position = items_[i]->Position();
        float& place = vertical_ ? position.y : position.x;
        // Shifts by whole row lengths to the place nearest the centre. With 5 children of 100 and
        // the centre at 320, a child at 0 has round(-320 / 500) = -1 and goes to 500, item 5.
        float target = place - length * std::round((place - centre) / length);
        int item = static_cast<int>(std::lround(target / static_cast<float>(itemSize)));
        // Equal bounds mean no bounds. A child whose new item would lie outside them stays where
        // it is.
        bool exists = lowest == highest || (item >= lowest && item <= highest);
        if (target != place && exists) {
            place = target;
            items_[i]->Position(position);
            Show(i);
        } else if (firstTime) {
            Show(i);
        }
    }
}

void WrapContent::Show(size_t child) {
    Ref<Node> item = items_[child];
    float place = vertical_ ? item->Position().y : item->Position().x;
    int index = itemSize > 0 ? static_cast<int>(std::lround(place / static_cast<float>(itemSize))) : 0;
    Guarded([&] { showItem(item, static_cast<int>(child), index); },
            [&] { return "item " + std::to_string(index) + " of " + GetNode()->Name(); });
}

void WrapContent::OnDestroy() {
    if (panel_) panel_->RemoveClipMove(Bind(this, &WrapContent::OnMove));
}
