/*
 * Shows a reward text with a growing stock of icons: existing ones are filled first, new ones are
 * made only when they run out, and those left over are switched off.
 */
#include "client/ui/rewards/RewardStrip.h"

#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"

void RewardStrip::Show(std::string rewards) {
    int used = 0;
    for (const std::string& entry : Text::Split(rewards, "#")) {
        if (entry.empty() || used == most) continue;
        // An icon hangs from its upper left corner.
        if (used == icons->Count()) icons->Add(Make<DropItem>(GetNode(), {0, 50 * iconScale, 0}));
        Ref<DropItem> icon = icons->At(used++);
        // Set at each show, so a changed scale reaches old icons too.
        icon->GetNode()->Scale({iconScale, iconScale, 1});
        icon->Create(entry);
    }
    for (int i = used; i < icons->Count(); ++i) icons->At(i)->GetNode()->Active(false);
}
