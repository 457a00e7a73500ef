#pragma once

#include "engine/prelude.h"

/// Marks the row of an artifact's task. What the row does is that of `ZhuanShengTaskBar`.
class ShenQiTaskBar : public Component {};
