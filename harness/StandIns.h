#pragma once

#include <set>
#include <string>

/// Panels without a written template open as a plain stand-in. "stand-ins.txt" lists those that may; it only shrinks.
class StandIns {
public:
    static bool IsOne(int panelId);
    static std::set<int>& Listed();
    /// Logs an error for a stand-in that is not listed.
    static void Check(int panelId);
    /// Whether a log line only says that a listed panel has no template.
    static bool Excuses(const std::string& line);
};
