/*
 * Works out a sum written as text, with the four basic operations and brackets. sizeyunsuan
 * replaces one bracket after another by its result until none is left, and yunsuanjibie reckons
 * the parts without brackets. Numbers stay texts between the steps and are parsed anew for each
 * operation.
 */
#include "client/legacy/MakeJjcc.h"

std::string MakeJjcc::sizeyunsuan(std::string s) {
    for (;;) {
        // The first closing bracket and the last opening one before it enclose a part without
        // further brackets. So 2*(3+4) becomes 2*7 and then 14.
        size_t close = s.find(')');
        if (close == std::string::npos || close == 0) return yunsuanjibie(s);
        size_t open = s.rfind('(', close);
        // A closing bracket without an opening one before it is an error.
        if (open == std::string::npos) throw BadNumber(s);
        s = s.substr(0, open) + yunsuanjibie(s.substr(open + 1, close - open - 1)) + s.substr(close + 1);
    }
}

/// Every result is kept as its text, so each step rounds to the 15 digits that a text shows.
std::string MakeJjcc::yunsuanjibie(std::string s) {
    // Starts with one empty operand and adds one with each operator, so there is one operand more
    // than operators.
    std::vector<std::string> operands(1);
    std::string operators;
    for (char c : s) {
        if (std::string_view("+-*/").find(c) == std::string_view::npos) {
            operands.back() += c;
        } else {
            operators += c;
            operands.emplace_back();
        }
    }
    while (!operators.empty()) {
        // Multiplication and division go first, from the left; when none is left, the leftmost
        // operator is next. So 1+2*3-4 becomes 1+6-4, then 7-4, then 3.
        size_t at = operators.find_first_of("*/");
        if (at == std::string::npos) at = 0;
        const std::string &a = operands[at], &b = operands[at + 1];
        switch (operators[at]) {
            case '+': operands[at] = addMake(a, b); break;
            case '-': operands[at] = reduceMake(a, b); break;
            case '*': operands[at] = multipliedMake(a, b); break;
            default: operands[at] = divideMake(a, b);
        }
        // The result took the place of the left operand, so the right one and the operator go.
        // This keeps one operand more than operators, and the last one left is the answer.
        operands.erase(operands.begin() + static_cast<long>(at) + 1);
        operators.erase(at, 1);
    }
    return operands[0];
}

std::string MakeJjcc::addMake(std::string a, std::string b) {
    return Number::ToText(Number::ParseDouble(a) + Number::ParseDouble(b));
}
std::string MakeJjcc::reduceMake(std::string a, std::string b) {
    return Number::ToText(Number::ParseDouble(a) - Number::ParseDouble(b));
}
std::string MakeJjcc::multipliedMake(std::string a, std::string b) {
    return Number::ToText(Number::ParseDouble(a) * Number::ParseDouble(b));
}
std::string MakeJjcc::divideMake(std::string a, std::string b) {
    return Number::ToText(Number::ParseDouble(a) / Number::ParseDouble(b));
}
