#pragma once

#include "engine/prelude.h"

/// Works out sums that scripts write as text: numbers, + - * / and brackets.
class MakeJjcc {
public:
    /// Throws for what is no number. There is no minus sign in front of a number.
    static std::string sizeyunsuan(std::string s);
    /// The same without brackets.
    static std::string yunsuanjibie(std::string s);

    static std::string addMake(std::string a, std::string b);
    static std::string reduceMake(std::string a, std::string b);
    static std::string multipliedMake(std::string a, std::string b);
    static std::string divideMake(std::string a, std::string b);
};
