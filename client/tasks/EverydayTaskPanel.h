#pragma once

#include "engine/prelude.h"

/// The tasks tab of the daily hub.
// TODO: the daily tasks and the activity chests.
class EverydayTaskPanel : public Component {};
