#pragma once

#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

/// Thrown for a template that cannot be read; names the file and the line.
class TemplateError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

/// One node of a template as it is written: "btnDelete: Button at=-150,-480 text=@youjian0003".
struct TemplateLine {
    /// A component, or a block, with the values behind it. What stands before the first one has no kind.
    struct Part {
        std::string kind;
        std::vector<std::pair<std::string, std::string>> values;
    };

    std::string name;
    std::vector<Part> parts;
    std::vector<TemplateLine> children;
    int number = 0;

    /// The line with a block's root in place of the part that names the block. What is left of that part's values is
    /// set on the root, after the block's own. All that the block brings is told with this line's number.
    TemplateLine WithBlock(size_t part, TemplateLine block,
                           const std::vector<std::pair<std::string, std::string>>& rest) const;
};

/// A template file: one root line, children indented below it. "#" begins a comment. Values with blanks stand
/// in quotes. A block begins with a line "params size=200x80 text=" that lists what its users may set, with
/// the values that count when they don't; "$text" stands for it further down, in values and in names.
///
/// "cell: Card repeat=6 at=-120,0 step=120,-120 columns=3" stands for the lines `cell0` to `cell5`. "{i}" in a name or
/// a value, also further down, is the number of the copy; `first=1` counts from 1.
struct TemplateText {
    std::vector<std::pair<std::string, std::string>> params;
    TemplateLine root;
    std::string file;

    static TemplateText Read(std::string_view text, const std::string& file);
    /// The root with the given values in place of its params, and repeated lines written out. They are taken out of
    /// `values`.
    TemplateLine Fill(std::vector<std::pair<std::string, std::string>>& values) const;
};
