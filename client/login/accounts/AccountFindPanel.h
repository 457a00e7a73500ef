#pragma once

#include "engine/prelude.h"

/// Holds the notice on how to find a lost account.
class TEMPLATE("UI/LoginPanel/AccountFindPanel") AccountFindPanel : public Component {};
