/*
 * Converts text line by line with OpenCC, then walks through the result once and replaces what the
 * corrections name. ReadCorrections has to be finished before threads call From, because only the
 * loading of the converter is guarded.
 */
#include "tools/pack/Languages.h"

#include "engine/base/Text.h"
#include "tools/pack/SourceLine.h"

#include <opencc/opencc.h>
#include <algorithm>

struct TraditionalChinese::Converter {
    opencc::SimpleConverter openCc{"s2tw.json"};
};

void TraditionalChinese::ReadCorrections(std::string_view corrections, const std::string& file) {
    for (const SourceLine& line : SourceLine::Of(corrections, file)) {
        std::vector<std::string> words = Text::Split(line.text, " | ");
        if (words.size() != 2 || words[0].empty()) line.Fail("a correction is \"wrong | right\"");
        // A later line for the same wrong words replaces the earlier one.
        corrections_[words[0]] = words[1];
    }
}

std::string TraditionalChinese::From(const std::string& simplified) const {
    std::call_once(loaded_, [this] { converter_ = std::make_shared<Converter>(); });
    std::string converted, corrected;
    // OpenCC's time grows with the square of a text's length.
    for (const std::string& line : Text::Split(simplified, "\n")) converted += converter_->openCc.Convert(line) + "\n";
    // Every line got a line break, also the last, which had none.
    converted.pop_back();
    for (std::string_view rest = converted; !rest.empty();) {
        // Sorted backwards, the longest correction that fits comes first.
        auto fits = corrections_.rend();
        // Corrections are looked up only at bytes outside ASCII, so one that begins with an ASCII
        // letter never applies. What was put in is not searched again.
        if (rest[0] & 0x80)
            fits = std::find_if(corrections_.rbegin(), fits,
                                [&](const auto& pair) { return rest.starts_with(pair.first); });
        bool found = fits != corrections_.rend();
        corrected += found ? std::string_view(fits->second) : rest.substr(0, 1);
        rest.remove_prefix(found ? fits->first.size() : 1);
    }
    return corrected;
}
