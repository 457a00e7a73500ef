/*
 * Collects what callbacks throw during a test and compares it at the test's end with what was
 * expected or allowed. The sets belong to the process, not to a fixture, so each check has to
 * leave them empty for the next test.
 */
#include "tests/Thrown.h"

#include "engine/base/Failures.h"

#include <gtest/gtest.h>
#include <algorithm>
#include <set>
#include <utility>

namespace {
std::set<std::string> thrown, expected, allowed;

class CheckAtEnd : public testing::EmptyTestEventListener {
    void OnTestEnd(const testing::TestInfo&) override { Thrown::Check(); }
};
}

void Thrown::Watch() {
    Failures::Watch([](const std::string& line) { thrown.insert(line); });
    // GoogleTest owns the listener from here on. It calls the end events in reverse order, so this
    // one runs before the printer reports the result.
    testing::UnitTest::GetInstance()->listeners().Append(new CheckAtEnd);
}

void Thrown::Expect(const std::string& piece) {
    expected.insert(piece);
    Allow(piece);
}

void Thrown::Allow(const std::string& piece) { allowed.insert(piece); }

void Thrown::Check() {
    auto within = [](const std::string& piece, const std::string& line) { return line.find(piece) != line.npos; };
    for (const std::string& piece : std::exchange(expected, {}))
        if (std::none_of(thrown.begin(), thrown.end(), [&](const std::string& line) { return within(piece, line); }))
            ADD_FAILURE() << "no callback threw: " << piece;
    for (const std::string& line : std::exchange(thrown, {}))
        if (std::none_of(allowed.begin(), allowed.end(), [&](const std::string& piece) { return within(piece, line); }))
            ADD_FAILURE() << "a callback threw: " << line;
    // Only now, as the loop above still needs the pieces that Expect added here.
    allowed.clear();
}
