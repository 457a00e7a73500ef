#pragma once

/// The game's traffic: requests, connections and, on the developer's machine, servers.
namespace Network {

/// Moves all of it forward and runs the callbacks of what happened. Called once per frame, on the main
/// thread; takes a few microseconds when nothing happens, and some milliseconds at most when much arrives.
void Poll();

/// For the end of the program: polls until the requests that finish alone are done, but no longer than this.
void Flush(float seconds);

}
