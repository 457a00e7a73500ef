#pragma once

#include <string>

/// The engine catches what a callback throws and goes on. That fails the running test, whatever its fixture.
namespace Thrown {

/// Once, before the tests run.
void Watch();
/// A callback has to throw with this piece in its log line before the test ends, and does not fail it.
void Expect(const std::string& piece);
/// The same, but nothing has to throw.
void Allow(const std::string& piece);
/// Fails the test for what was thrown or expected so far and does not match. The end of each test calls it.
void Check();

}
