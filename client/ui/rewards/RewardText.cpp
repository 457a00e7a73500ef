/*
 * Cuts reward texts into entries and deals them out to icons that a screen already has.
 */
#include "client/ui/rewards/RewardText.h"

#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"

// Without a "#" the whole text is the first entry.
std::string RewardText::First(std::string rewards) { return rewards.substr(0, rewards.find('#')); }

void RewardText::Show(RefList<DropItem> icons, std::string rewards) {
    std::vector<std::string> entries = Text::Split(rewards, "#");
    entries.resize(icons->Count());
    for (int i = 0; i < icons->Count(); ++i) icons->At(i)->Create(entries[i]);
}
