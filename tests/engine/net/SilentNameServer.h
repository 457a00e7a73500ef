#pragma once

/// The name server says nothing about "silent.test" for as long as this lives, but no longer than half a minute.
/// "here.test" is always this machine.
class SilentNameServer {
public:
    SilentNameServer();
    /// Waits for the lookups that are still under way.
    ~SilentNameServer();
    SilentNameServer(const SilentNameServer&) = delete;

    /// How many lookups wait for it now.
    static int Waiting();
};
