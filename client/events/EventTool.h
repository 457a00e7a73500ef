#pragma once

#include "engine/prelude.h"

/// What the screens of all timed events do alike: dates and durations, locks, items.
class EventTool {
public:
    /// The first and the last day of a window that ends at midnight.
    static std::string Days(int64_t start, int64_t end, std::string pattern = "M/D/YYYY");
    /// The words for days, hours, minutes and seconds.
    using Units = std::tuple<std::string, std::string, std::string, std::string>;
    NOT_FOR_SCRIPTS static Units LongUnits();
    /// "2m05s": from the largest unit that is not 0 down to the seconds.
    NOT_FOR_SCRIPTS static std::string Duration(int64_t millis, const Units& units = LongUnits());
    /// The words for days, hours and minutes, abbreviated.
    static Ref<List<std::string>> ShortUnits();
    /// "3d 05h 09m".
    static std::string TimeLeft(int64_t millis, Ref<List<std::string>> units);

    static std::string ItemEntry(int itemId, int count);
    /// How many of an item the bag holds.
    static int Held(int itemId);
    /// What follows the name of a picture or an effect with words in the player's language.
    static std::string LanguageSuffix();
    /// English needs smaller letters.
    static void FitFontToLanguage(Ref<Label> label);
};
