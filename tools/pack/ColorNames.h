#pragma once

#include <map>
#include <string>
#include <string_view>

/// The colours that templates call by name, from a list of lines like "dim d9b98e".
class ColorNames {
public:
    static constexpr const char* File = "colors.txt";  // in the content folder

    ColorNames() = default;
    /// Throws `ContentError` for a line that names no colour.
    explicit ColorNames(std::string_view list);

    /// A template with "=#dim" written out as "=d9b98e". Throws for a name that the list lacks.
    std::string Resolve(const std::string& text) const;

private:
    std::map<std::string, std::string> colors_;
};
