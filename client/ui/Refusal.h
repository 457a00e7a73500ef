#pragma once

/// Whether the result that just came in says no to a request with this number.
bool WasRefused(int request);
