#pragma once

/// Whether the result that just came in answers a request with this number, well or badly.
bool IsAnswerTo(int request);
/// Whether it says no to one.
bool WasRefused(int request);
