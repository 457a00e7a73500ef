#pragma once

/// What kind of device this is. A phone build asks the system; elsewhere the settings "system" ("android", "ios")
/// and "systemLanguage" ("zh-Hans", "zh-Hant", "en") tell, so that each kind can be tried on any machine.
namespace Device {

enum class System { Android, IOS, Other };
System GetSystem();

enum class Language { SimplifiedChinese, TraditionalChinese, Other };
Language GetLanguage();

}
