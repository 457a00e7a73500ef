#include "client/events/EventTool.h"

#include "client/core/constants/LanguageDefine.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/forms/TimeText.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"
#include "client/ui/rewards/Reward.h"

namespace {
constexpr int64_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

std::string TwoDigits(int64_t number) { return AITool::SetNumTo2Lenth(static_cast<int>(number)); }
}

std::string EventTool::Days(int64_t start, int64_t end, std::string pattern) {
    return TimeText::Date(start, pattern) + " - " + TimeText::Date(end - ServerTime::Day, pattern);
}

std::string EventTool::Duration(int64_t millis) {
    static constexpr std::pair<int64_t, const char*> units[] = {
        {Day, "dishiyipi0003"}, {Hour, "dishiyipi0004"}, {Minute, "dishiyipi0005"}, {1, "dishiyipi0006"}};
    int64_t seconds = std::max<int64_t>(millis / 1000, 0);
    std::string text;
    for (auto [length, key] : units) {
        const int64_t count = seconds / length;
        seconds %= length;
        if (!text.empty()) text += TwoDigits(count) + Tr(key);
        else if (count > 0 || length == 1) text = Number::ToText(count) + Tr(key);
    }
    return text;
}

Ref<List<std::string>> EventTool::ShortUnits() {
    Ref<List<std::string>> units = NewList();
    units->Add(Text::Replace(Tr("dishiyipi0003"), "day", "d"));
    units->Add(Text::Replace(Tr("dishiyipi0004"), "hour", "h"));
    units->Add(Text::Replace(Tr("dishiyipi0005"), "min", "m"));
    return units;
}

std::string EventTool::TimeLeft(int64_t millis, Ref<List<std::string>> units) {
    const int64_t seconds = millis / 1000;
    return Number::ToText(seconds / Day) + units->At(0) + " " + TwoDigits(seconds % Day / Hour) + units->At(1) + " " +
           TwoDigits(seconds % Hour / Minute) + units->At(2);
}

std::string EventTool::ItemEntry(int itemId, int count) {
    return Reward{ResourceType::DROP_COMMONITEM, itemId, count}.ToText();
}

int EventTool::Held(int itemId) { return Data().packageModel->GetItemNumByTemplateId(itemId); }

std::string EventTool::LanguageSuffix() {
    const LanguageDefine language = GameMain::instance->nowLanguage;
    return language == LanguageDefine::SimplifiedChinese ? "" : "-" + NameOf(language);
}

void EventTool::FitFontToLanguage(Ref<Label> label) {
    label->FontSize(GameMain::instance->nowLanguage == LanguageDefine::English ? 18 : 22);
}
