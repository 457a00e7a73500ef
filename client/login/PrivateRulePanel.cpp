/*
 * Notes in the local storage, when the panel is removed, that it was read.
 */
#include "client/login/PrivateRulePanel.h"

#include "client/core/localStorage.h"

void PrivateRulePanel::Remove() { localStorage::setItem("privateRule", "true"); }
