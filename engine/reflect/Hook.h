#pragma once

/// The slot through which a script replaces one method. `tools/reflect` weaves the check
/// for it into the first line of every method of the client.
struct Hook {
    /// Nearly always false, so asking must cost nothing.
    bool filled = false;
    /// Set while a script calls the method that it replaced: the next call runs the method itself.
    bool passOnce = false;
};

/// One slot per method.
template <auto Method>
inline Hook hook;
