/*
 * Accepts a bet's currency only if it is one of two.
 */
#include "client/arena/wars/TeamsBettingPanel.h"

#include "client/core/constants/ResourceType.h"
#include "client/prelude.h"

bool TeamsBettingPanel::KnowsCurrency() {
    return resourceType == ResourceType::DROP_RMB || resourceType == ResourceType::DROP_XUEJING;
}
