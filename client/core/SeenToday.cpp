/*
 * Remembers a look by storing the server's date under the login name and the word. Nothing has to
 * be cleared: once the server's date differs from the stored one, the comparison fails and the
 * mark has lapsed.
 */
#include "client/core/SeenToday.h"

#include "client/core/forms/TimeText.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

namespace {
std::string Key(const std::string& word) { return GameMain::instance->loginName + word; }
std::string Today() { return TimeText::Date(Data().GetServerTime(), "D"); }
}

bool IsSeenToday(const std::string& word) { return localStorage::getItem(Key(word)) == Today(); }

void MarkSeenToday(const std::string& word) { localStorage::setItem(Key(word), Today()); }
