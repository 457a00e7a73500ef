#pragma once

#include "engine/prelude.h"

/// One frame of typing a story's text into a label, a character every `pace` frames. True when it has become whole.
/// `shown` counts the characters and `frames` the pause between them; both begin at 0.
bool TypeOn(const Ref<Label>& label, const std::string& text, int& shown, int& frames, int pace = 2);
