/*
 * Shifts the node once, on creation, and only if `GameMain` already exists.
 */
#include "client/ui/controls/BelowNotch.h"

#include "client/prelude.h"

void BelowNotch::OnCreate() {
    if (GameMain::instance) GetNode()->Position(GetNode()->Position() - GameMain::instance->notchSize);
}
