/*
 * Passes the drops unchanged to the inherited reward list.
 */
#include "client/events/JiZiHuiShouPanel.h"

void JiZiHuiShouPanel::Create(std::string drops) { ShowRewards(drops); }
