#pragma once

#include <string>

/// The languages of the game. The names stand in the paths of files and packages.
enum class LanguageDefine { SimplifiedChinese = 0, English = 1, TraditionalChinese = 2 };

std::string NameOf(LanguageDefine language);
