#pragma once

#include "engine/prelude.h"

/// Keeps a double tap from paying twice. A request whose answer is lost blocks its button for some seconds only.
struct OpenRequest {
    bool IsOpen() const;
    void Open();
    /// False while it is open already.
    bool TryOpen();
    void Close() { until = 0; }

private:
    float until = 0;
};
