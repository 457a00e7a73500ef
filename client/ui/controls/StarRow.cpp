#include "client/ui/controls/StarRow.h"

void StarRow::Show(int lit, int slots) {
    for (int i = 0; i < GetNode()->ChildCount(); ++i) {
        Ref<Node> star = GetNode()->Child(i);
        star->Active(i < slots);
        star->Get<Widget>()->Tint(i < lit ? Color::White() : Color::Black());
    }
}
