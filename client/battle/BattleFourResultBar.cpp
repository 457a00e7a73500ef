#include "client/battle/BattleFourResultBar.h"

#include "client/ui/rewards/DropItem.h"

void BattleFourResultBar::Create(Ref<List<std::string>>, bool) {
    // TODO: show the entries that are not empty, and centre the row.
}
