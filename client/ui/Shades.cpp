/*
 * Leaves just the frontmost shade switched on, in two passes: the first collects the shades and
 * the largest panel depth, the second compares each with it. With panels at 50 and 5050, the shade
 * at 50 goes off.
 */
#include "client/ui/Shades.h"

#include "client/prelude.h"
#include "client/ui/GlobalDefine.h"

#include <limits>

void Shades::Update() {
    std::vector<std::pair<int, Ref<Sprite>>> shades;
    int front = std::numeric_limits<int>::min();
    for (const Ref<Node>& panel : *Panels().goList) {
        // Panels of passing effects neither count nor have their shades changed.
        if (!panel || GlobalDefine::IsPassingEffect(panel->Get<BasePanel>()->intPanelId)) continue;
        for (int i = 0; i < panel->ChildCount(); ++i) {
            Ref<Sprite> shade = panel->Child(i)->Name() == "shade" ? panel->Child(i)->Get<Sprite>() : nullptr;
            if (!shade) continue;
            shades.emplace_back(panel->Get<ClipPanel>()->Depth(), shade);
            front = std::max(front, shades.back().first);
        }
    }
    for (const auto& [depth, shade] : shades) shade->Enabled(depth == front);
}
