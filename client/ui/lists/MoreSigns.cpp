#include "client/ui/lists/MoreSigns.h"

#include "client/ui/lists/EndlessScrollView.h"

void MoreSigns::OnFrame() {
    if (!list->panel) return;
    Vector2 offset = list->panel->ClipOffset();
    before->Active((list->vertical ? -offset.y : offset.x) >= 1);
    after->Active(!list->CheckEnd());
}
