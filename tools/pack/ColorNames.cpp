/*
 * Reads a list of named colours and puts them into templates as text. The constructor checks each
 * colour once, so Resolve can paste the stored digits without parsing them.
 */
#include "tools/pack/ColorNames.h"

#include "engine/base/Geometry.h"
#include "tools/pack/SourceLine.h"

#include <algorithm>
#include <regex>
#include <sstream>
#include <stdexcept>

ColorNames::ColorNames(std::string_view list) {
    for (const SourceLine& line : SourceLine::Of(list, File)) {
        std::istringstream words(line.text);
        std::string name, hex;
        words >> name >> hex;
        if (Color color; !Color::TryParse(hex, color)) line.Fail("\"" + hex + "\" is no colour");
        // A name that comes twice keeps its last colour.
        colors_[name] = hex;
    }
}

std::string ColorNames::Resolve(const std::string& text) const {
    static const std::regex named("=#(\\w+)");
    std::string resolved;
    auto from = text.begin();
    for (std::sregex_iterator match(text.begin(), text.end(), named), end; match != end; ++match) {
        const auto& found = (*match)[0];
        auto color = colors_.find(match->str(1));
        if (color == colors_.end())
            throw std::runtime_error("line " + std::to_string(1 + std::count(text.begin(), found.first, '\n')) +
                                     ": there is no colour \"" + match->str(1) + "\"");
        // The match includes the "=", so it is written again: "tint=#dim" becomes "tint=d9b98e".
        resolved.append(from, found.first) += "=" + color->second;
        from = found.second;
    }
    return resolved.append(from, text.end());
}
