/*
 * Turns a language into its fixed name; a value outside the enumeration reads as English.
 */
#include "client/core/constants/LanguageDefine.h"

std::string NameOf(LanguageDefine language) {
    switch (language) {
        case LanguageDefine::SimplifiedChinese: return "SimplifiedChinese";
        case LanguageDefine::TraditionalChinese: return "TraditionalChinese";
        default: return "English";
    }
}
