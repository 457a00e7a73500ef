/*
 * Chooses the language of a mail's text and writes its time in two orders. Both date forms convert
 * the server's milliseconds first and differ just in the order of the date; the time of day that
 * follows is shared.
 */
#include "client/social/mail/MailText.h"

#include "client/core/forms/LanguageTool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/prelude.h"

namespace {
std::string Join(std::initializer_list<int> numbers, const char* between) {
    std::string text;
    // The separator goes before each number but the first. Numbers are not padded, so 7 minutes
    // stay "7".
    for (int number : numbers) text += (text.empty() ? "" : between) + std::to_string(number);
    return text;
}

std::string TimeOfDay(const Ref<MyDateTime>& time) {
    return " " + Join({time->Hour(), time->_minute, time->_seconds}, ":");
}
}

std::string MailText::Local(std::string text, std::string english) {
    bool known;
    // The lookup also sets known, so it has to run before the test below. A known text wins in
    // every language; an unknown one without English text keeps what the lookup returned.
    std::string local = LanguageTool::GetEmailLocalContext(text, known);
    bool inEnglish = !known && !english.empty() && GameMain::instance->nowLanguage == LanguageDefine::English;
    return inEnglish ? english : local;
}

std::string MailText::DateFirstYear(int64_t milliseconds) {
    Ref<MyDateTime> time = MyDateTime::OfServer(milliseconds);
    return Join({time->Year(), time->Month(), time->Day()}, "/") + TimeOfDay(time);
}

std::string MailText::DateFirstMonth(int64_t milliseconds) {
    Ref<MyDateTime> time = MyDateTime::OfServer(milliseconds);
    return Join({time->Month(), time->Day(), time->Year()}, "/") + TimeOfDay(time);
}
