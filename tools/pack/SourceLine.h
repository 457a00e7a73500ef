#pragma once

#include <functional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

/// A mistake in a file of the content; the text names the file and the line.
class ContentError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

/// Hears of a mistake that does not keep the rest of the file from being read.
using Complain = std::function<void(const std::string& what)>;

/// A line of a list of texts or of a table, with its place.
struct SourceLine {
    std::string text, place;

    /// Without empty lines and "# comments".
    static std::vector<SourceLine> Of(std::string_view text, const std::string& file);
    /// Cuts at every separator that has no backslash before it; for those that have, `escaped` is written.
    std::vector<std::string> Cut(char separator, std::string_view escaped) const;
    [[noreturn]] void Fail(const std::string& what) const { throw ContentError(place + ": " + what); }
};
