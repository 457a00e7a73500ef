#include "client/ui/controls/BelowNotch.h"

#include "client/prelude.h"

void BelowNotch::OnStart() { GetNode()->Position(GetNode()->Position() - GameMain::instance->notchSize); }
