#pragma once

#include <string>

/// What kind of device this is. A phone build asks the system; elsewhere the settings "system" ("android", "ios")
/// and "systemLanguage" ("zh-Hans", "zh-Hant", "en") tell, so that each kind can be tried on any machine.
namespace Device {

enum class System { Android, IOS, Other };
System GetSystem();

enum class Language { SimplifiedChinese, TraditionalChinese, Other };
Language GetLanguage();

/// What the system and the machine call themselves.
std::string SystemName();
std::string Model();

}
