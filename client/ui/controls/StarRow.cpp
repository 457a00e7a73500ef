/*
 * Decides by each child's index: with `lit` 2 and `slots` 3, children 0 and 1 shine and 2 is grey.
 */
#include "client/ui/controls/StarRow.h"

#include "client/ui/WidgetTool.h"

void StarRow::Show(int lit, int slots) {
    for (int i = 0; i < GetNode()->ChildCount(); ++i) {
        Ref<Node> star = GetNode()->Child(i);
        star->Active(i < slots);
        WidgetTool::Light(star->Get<Widget>(), i < lit);
    }
}
