#pragma once

#include "engine/prelude.h"

/// What messages carry that must never be seen in logs and files: passwords, tokens, signatures, and
/// who the player and the device are.
namespace Secrets {

/// The message as text, with empty texts in their places.
std::string TextWithout(const Ref<Json>& message);
/// Hides them from every later line of the log. For messages from outside, before anything else reads them.
void HideFromLog(const Ref<Json>& message);

}
