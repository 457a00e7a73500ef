/*
 * Turns template text into a tree of lines and writes out its blocks' params and repeats. Read
 * cuts the text into lines, Words cuts a line into words and Line sorts these into a name and
 * parts; a stack of open ancestors then finds the parent by indent. Fill works on a copy of that
 * tree: params are put in first, repeats are written out after. WithBlock merges a block's root
 * into the line that names it. Bad input ends in a TemplateError with file and line.
 */
#include "engine/assets/TemplateText.h"

#include "engine/base/Number.h"
#include "engine/base/Text.h"

#include <algorithm>
#include <array>

namespace {
// Holds for one repeated line; a repeat within a repeat multiplies, as the counts are checked one
// by one.
constexpr int MostRepeats = 1000;

[[noreturn]] void Fail(const std::string& file, int line, const std::string& what) {
    throw TemplateError(file + ", line " + std::to_string(line) + ": " + what);
}

/// The words of a line; quotes keep blanks together, "\n" and "\"" are meant as in code.
std::vector<std::string> Words(std::string_view line, const std::string& file, int number) {
    std::vector<std::string> words;
    std::string word;
    bool inWord = false, quoted = false;
    for (size_t i = 0; i < line.size(); ++i) {
        char c = line[i];
        // Only within quotes; elsewhere a backslash is an ordinary character. What follows it
        // stands for itself, except that n becomes a line break.
        if (quoted && c == '\\' && i + 1 < line.size()) {
            char next = line[++i];
            word += next == 'n' ? '\n' : next;
        } else if (c == '"') {
            quoted = !quoted;
            // Even an empty pair of quotes makes a word, so "" is kept as an empty one.
            inWord = true;
        } else if (!quoted && c == '#' && !inWord) {
            // Only where a word would begin: in color=#ff8800 the sign belongs to the value.
            break;
        } else if (!quoted && (c == ' ' || c == '\t')) {
            if (inWord) words.push_back(std::move(word));
            word.clear();
            inWord = false;
        } else {
            word += c;
            inWord = true;
        }
    }
    if (quoted) Fail(file, number, "a quote is missing");
    if (inWord) words.push_back(std::move(word));
    return words;
}

// Splits at the first equals sign, so "text=a=b" gives "text" and "a=b".
std::pair<std::string, std::string> Setting(const std::string& word) {
    size_t equals = word.find('=');
    return {word.substr(0, equals), word.substr(equals + 1)};
}

// Needs at least one word. The colon after the name may be left out.
TemplateLine Line(const std::vector<std::string>& words, int number) {
    TemplateLine line;
    line.number = number;
    line.name = words[0];
    // Takes the values that stand before the first component, such as at=0,5 right behind the
    // name.
    line.parts.push_back({});
    if (line.name.back() == ':') line.name.pop_back();
    for (size_t i = 1; i < words.size(); ++i) {
        // A setting belongs to the component named last. Quotes are gone by now, so a quoted word
        // with an equals sign is a setting too.
        if (words[i].find('=') == std::string::npos) line.parts.push_back({words[i], {}});
        else line.parts.back().values.push_back(Setting(words[i]));
    }
    std::erase_if(line.parts, [](const TemplateLine::Part& part) { return part.kind.empty() && part.values.empty(); });
    return line;
}

// Fills names, kinds and values, but not the names of settings. Params are replaced one after the
// other, so this relies on the order that Read gives them.
void Substitute(TemplateLine& line, const std::vector<std::pair<std::string, std::string>>& params) {
    auto fill = [&](std::string& text) {
        if (text.find('$') == std::string::npos) return;
        for (const auto& [name, value] : params) text = Text::Replace(text, "$" + name, value);
    };
    fill(line.name);
    for (TemplateLine::Part& part : line.parts) {
        fill(part.kind);
        for (auto& setting : part.values) fill(setting.second);
    }
    // An empty value means that the block's user did not want it.
    for (TemplateLine::Part& part : line.parts)
        std::erase_if(part.values,
                      [](const auto& setting) { return setting.second.empty() && setting.first != "text"; });
    // A kind given as a param may have become empty. Its part goes only if no values are left;
    // otherwise these count as values without a component.
    std::erase_if(line.parts, [](const TemplateLine::Part& part) { return part.kind.empty() && part.values.empty(); });
    for (TemplateLine& child : line.children) Substitute(child, params);
}

// Errors found later in a block's lines then point to the line that uses the block.
void Renumber(TemplateLine& line, int number) {
    line.number = number;
    for (TemplateLine& child : line.children) Renumber(child, number);
}

/// Takes a value off a line; empty when the line has none of that name.
std::string Take(TemplateLine& line, std::string_view name) {
    std::string value;
    for (TemplateLine::Part& part : line.parts)
        std::erase_if(part.values, [&](const auto& setting) {
            // The last value wins, across all parts, and the earlier ones are taken off as well.
            if (setting.first == name) value = setting.second;
            return setting.first == name;
        });
    return value;
}

void PutIndex(TemplateLine& line, const std::string& index) {
    line.name = Text::Replace(line.name, "{i}", index);
    for (TemplateLine::Part& part : line.parts)
        for (auto& setting : part.values) setting.second = Text::Replace(setting.second, "{i}", index);
    for (TemplateLine& child : line.children) PutIndex(child, index);
}

/// Writes out every child that has a `repeat`.
void Repeat(TemplateLine& parent, const std::string& file) {
    std::vector<TemplateLine> children;
    for (TemplateLine& line : parent.children) {
        // Inner repeats go first, so "{i}" in them is their own number; the outer number fills
        // only what is left.
        Repeat(line, file);
        std::string repeat = Take(line, "repeat");
        if (repeat.empty()) {
            children.push_back(std::move(line));
            continue;
        }
        // Reads up to two numbers with a comma between; those left out keep the value passed in,
        // here 0. So step=120 gives 120 and 0, and a missing value gives 0 and 0.
        auto numbers = [&](const std::string& text, std::array<int, 2> read) {
            std::vector<std::string> words = Text::Split(text, ",");
            for (size_t i = 0; i < words.size() && !text.empty(); ++i)
                if (i >= read.size() || !Number::TryInt(words[i], read[i]))
                    Fail(file, line.number, "\"" + text + "\": a repeated line wants whole numbers");
            return read;
        };
        int count = numbers(repeat, {})[0], first = numbers(Take(line, "first"), {})[0];
        int columns = numbers(Take(line, "columns"), {})[0];
        std::array<int, 2> at = numbers(Take(line, "at"), {}), step = numbers(Take(line, "step"), {});
        // Zero columns means no wrapping. A count of 0 is allowed and leaves no line at all.
        if (count < 0 || count > MostRepeats || columns < 0) Fail(file, line.number, "it cannot be repeated so often");
        // Keeps the copies' names apart: "cell" becomes "cell0", "cell1" and so on.
        if (line.name.find("{i}") == std::string::npos) line.name += "{i}";
        for (int i = 0; i < count; ++i) {
            TemplateLine& copy = children.emplace_back(line);
            PutIndex(copy, std::to_string(first + i));
            // With at=-120,0 step=120,-120 columns=3, copy 4 is in column 1 of row 1: x = -120 +
            // 120 = 0, y = 0 - 120 = -120. Without columns both steps grow with each copy, which
            // gives a slanting row.
            int x = at[0] + step[0] * (columns ? i % columns : i), y = at[1] + step[1] * (columns ? i / columns : i);
            // Take has removed the line's own `at` from all parts, so this is the only one.
            copy.parts.push_back({"", {{"at", std::to_string(x) + "," + std::to_string(y)}}});
        }
    }
    parent.children = std::move(children);
}
}

// `part` must be a valid index. In "ok: Tint Big Glow" with block Big, the parts become Tint, the
// block's own, `rest`, then Glow, so later ones can override earlier ones. The named part's own
// values are not copied; `rest` has to bring what should remain of them.
TemplateLine TemplateLine::WithBlock(size_t part, TemplateLine block,
                                     const std::vector<std::pair<std::string, std::string>>& rest) const {
    auto own = parts.begin() + static_cast<long>(part);
    block.name = name;
    Renumber(block, number);
    block.parts.insert(block.parts.begin(), parts.begin(), own);
    block.parts.push_back({"", rest});
    block.parts.insert(block.parts.end(), own + 1, parts.end());
    // The block's children come first, then those written below the line that uses it.
    block.children.insert(block.children.end(), children.begin(), children.end());
    return block;
}

TemplateText TemplateText::Read(std::string_view text, const std::string& file) {
    TemplateText result;
    result.file = file;
    std::vector<std::pair<int, TemplateLine*>> open;  // the lines above, with their indents
    int number = 0;
    for (const std::string& written : Text::Lines(text)) {
        ++number;
        size_t indent = written.find_first_not_of(' ');
        if (indent == std::string::npos) continue;
        if (written[indent] == '\t') Fail(file, number, "indents are blanks");
        std::vector<std::string> words = Words(std::string_view(written).substr(indent), file, number);
        // A line with nothing but a comment; like a blank one, it does not change the nesting.
        if (words.empty()) continue;
        // Only ahead of the root: from then on `open` is not empty here, and a node may be called
        // "params".
        if (words[0] == "params" && open.empty()) {
            for (size_t i = 1; i < words.size(); ++i) result.params.push_back(Setting(words[i]));
            // Longer names first: "$textColor" is not "$text" and "Color".
            std::stable_sort(result.params.begin(), result.params.end(),
                             [](const auto& a, const auto& b) { return a.first.size() > b.first.size(); });
            continue;
        }
        while (!open.empty() && open.back().first >= static_cast<int>(indent)) open.pop_back();
        TemplateLine line = Line(words, number);
        if (open.empty()) {
            // The stack runs empty again when a later line is indented no deeper than the root.
            if (!result.root.name.empty()) Fail(file, number, "a template has one root");
            result.root = std::move(line);
            open.push_back({static_cast<int>(indent), &result.root});
        } else {
            auto& siblings = open.back().second->children;
            siblings.push_back(std::move(line));
            // Growing `siblings` may move its elements, but pointers to them were popped above,
            // since only lines with a smaller indent are still open.
            open.push_back({static_cast<int>(indent), &siblings.back()});
        }
    }
    if (result.root.name.empty()) Fail(file, number, "the template is empty");
    return result;
}

// With the param size=200x80 and the values size=90x40, size=80x30, click=Go, the size is 80x30
// and only click=Go stays in `values` for the caller.
TemplateLine TemplateText::Fill(std::vector<std::pair<std::string, std::string>>& values) const {
    std::vector<std::pair<std::string, std::string>> filled = params;
    for (auto& [name, value] : filled) {
        // Searched from the back, so the last of several equal names counts.
        auto given =
            std::find_if(values.rbegin(), values.rend(), [&](const auto& setting) { return setting.first == name; });
        if (given == values.rend()) continue;
        // Copied before the erase below, which makes `given` invalid.
        value = given->second;
        std::erase_if(values, [&](const auto& setting) { return setting.first == name; });
    }
    TemplateLine line = root;
    Substitute(line, filled);
    // After Substitute, so that repeat=$count works. An empty $count has dropped the setting by
    // then, and the line stays single.
    Repeat(line, file);
    return line;
}
