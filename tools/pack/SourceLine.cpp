/*
 * Turns a file into the lines that carry content, each with its place, and cuts such a line into
 * cells.
 */
#include "tools/pack/SourceLine.h"

#include "engine/base/Text.h"

std::vector<SourceLine> SourceLine::Of(std::string_view text, const std::string& file) {
    std::vector<SourceLine> lines;
    int number = 0;
    for (std::string_view line : Text::SplitViews(text, "\n")) {
        ++number;
        if (line.ends_with('\r')) line.remove_suffix(1);
        // The line is counted before it is skipped, so later places stay right. A "#" with no
        // space after it is content: "#1,2" is kept.
        if (Text::Trim(line).empty() || line == "#" || line.starts_with("# ")) continue;
        lines.push_back({std::string(line), file + ", line " + std::to_string(number)});
    }
    return lines;
}

std::vector<std::string> SourceLine::Cut(char separator, std::string_view escaped) const {
    std::vector<std::string> pieces(1);
    for (size_t i = 0; i < text.size(); ++i) {
        // A backslash before anything but the separator stays in the cell.
        if (text[i] == '\\' && text[i + 1] == separator) pieces.back() += escaped, ++i;
        else if (text[i] == separator) pieces.emplace_back();
        else pieces.back() += text[i];
    }
    return pieces;
}
