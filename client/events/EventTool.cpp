/*
 * Turns times, items and the player's language into the texts and sizes that event screens share.
 * Times are in milliseconds, and nothing is kept between calls.
 */
#include "client/events/EventTool.h"

#include "client/core/constants/ResourceType.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/forms/TimeText.h"
#include "client/model/DataPool.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"
#include "client/ui/rewards/Reward.h"

std::string EventTool::Days(int64_t start, int64_t end, std::string pattern) {
    // The end is the midnight after the last day, so a window that closes as the 8th begins shows
    // the 7th.
    return TimeText::Date(start, pattern) + " - " + TimeText::Date(end - ServerTime::Day, pattern);
}

EventTool::Units EventTool::LongUnits() {
    return {Tr("dishiyipi0003"), Tr("dishiyipi0004"), Tr("dishiyipi0005"), Tr("dishiyipi0006")};
}

std::string EventTool::Duration(int64_t millis, const Units& units) {
    const auto& [day, hour, minute, second] = units;
    // A time that has already passed shows as 0 seconds.
    int64_t left = std::max<int64_t>(millis, 0);
    std::string text;
    for (const auto& [length, word] : {std::pair(ServerTime::Day, &day),
                                       {ServerTime::Hour, &hour},
                                       {ServerTime::Minute, &minute},
                                       {ServerTime::Second, &second}}) {
        const int64_t count = left / length;
        left %= length;
        // The first unit shown has no padding, and those after it appear even at 0: 3,605,000 ms
        // gives 1 hour, 00 minutes, 05 seconds. Seconds are written in any case, so the text is
        // never empty.
        if (!text.empty()) text += TimeText::TwoDigits(count) + *word;
        else if (count > 0 || length == ServerTime::Second) text = Number::ToText(count) + *word;
    }
    return text;
}

Ref<List<std::string>> EventTool::ShortUnits() {
    Ref<List<std::string>> units = NewList();
    // Swaps the English word inside the translated text; a translation without that word stays as
    // it is.
    units->Add(Text::Replace(Tr("dishiyipi0003"), "day", "d"));
    units->Add(Text::Replace(Tr("dishiyipi0004"), "hour", "h"));
    units->Add(Text::Replace(Tr("dishiyipi0005"), "min", "m"));
    return units;
}

// Expects a time that is not negative and three units. 277,740,000 ms leaves 18,540,000 after 3
// days, which is 05 hours and 09 minutes; seconds are dropped.
std::string EventTool::TimeLeft(int64_t millis, Ref<List<std::string>> units) {
    return Number::ToText(millis / ServerTime::Day) + units->At(0) + " " +
           TimeText::TwoDigits(millis % ServerTime::Day / ServerTime::Hour) + units->At(1) + " " +
           TimeText::TwoDigits(millis % ServerTime::Hour / ServerTime::Minute) + units->At(2);
}

std::string EventTool::ItemEntry(int itemId, int count) {
    return Reward{ResourceType::DROP_COMMONITEM, itemId, count}.ToText();
}

int EventTool::Held(int itemId) { return Data().packageModel->GetItemNumByTemplateId(itemId); }

std::string EventTool::LanguageSuffix() {
    const LanguageDefine language = GameMain::instance->nowLanguage;
    // Simplified Chinese uses the plain name, other languages a dash and their name.
    return language == LanguageDefine::SimplifiedChinese ? "" : "-" + NameOf(language);
}

void EventTool::FitFontToLanguage(Ref<Label> label) {
    label->FontSize(GameMain::instance->nowLanguage == LanguageDefine::English ? 18 : 22);
}
