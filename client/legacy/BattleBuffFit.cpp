/*
 * Lines up active widgets leftwards from x = 0.
 */
#include "client/legacy/BattleBuffFit.h"

#include "client/prelude.h"

void BattleBuffFit::Fit() {
    if (widgets->IsEmpty()) return;
    Ref<Widget> first = widgets->First();
    Ref<Node> last = widgets->Last()->GetNode();
    // The loop skips an inactive last widget; this still gives it, and the rope, a place.
    last->Position(first->GetNode()->Position() - Vector3(static_cast<float>(first->Width()), 0));
    float x = 0;
    for (const Ref<Widget>& widget : *widgets) {
        Ref<Node> node = widget->GetNode();
        if (!node->Active()) continue;
        node->Position({x, node->Position().y, 0});
        // Widths of 40 and 30 give x = 0, -40, -70.
        x -= static_cast<float>(widget->Width());
    }
    if (rope) rope->Position(last->Position());
}
