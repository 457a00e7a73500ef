/*
 * Collects the widgets at creation, then hands them with the container and the gap to the `UITool`
 * function that suits `alignType`. This happens once in the first late frame and again whenever
 * `FrameCenterManager` calls the listener.
 */
#include "client/ui/controls/WidgetAlign.h"

#include "client/core/FrameCenterManager.h"
#include "client/ui/UITool.h"

/// Without a list in the template it lays out all widgets right below it.
void WidgetAlign::OnCreate() {
    if (!container) container = GetNode()->Get<Widget>();
    if (items->Count() > 0) return;
    // Direct children only. The container is left out, so that it is not aligned to itself.
    for (int i = 0; i < GetNode()->ChildCount(); ++i)
        if (Ref<Widget> widget = GetNode()->Child(i)->Get<Widget>(); widget && widget != container) items->Add(widget);
}

void WidgetAlign::OnStart() { FrameCenterManager::instance->AddListener(GetNode(), Bind(this, &WidgetAlign::Fit)); }

void WidgetAlign::OnLateFrame() {
    if (fit) return;
    Fit();
    fit = true;
}

void WidgetAlign::Fit() {
    float gap = static_cast<float>(space);
    switch (alignType) {
        case AlignType::None: break;
        case AlignType::Top: UITool::SetWidgetTop(container, items, gap); break;
        case AlignType::Center: UITool::SetWidgetCenter(container, items, horizontal, space); break;
        case AlignType::Left: UITool::SetWidgetLeft(container, items, gap); break;
        case AlignType::Right: UITool::SetWidgetRight(container, items, gap); break;
    }
}

// Centres at once and stores neither value, so a later `Fit` goes back to the fields.
void WidgetAlign::SetCenter(bool horizontal, int space) {
    UITool::SetWidgetCenter(container, items, horizontal, space);
}
