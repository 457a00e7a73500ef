/*
 * Every `pace`-th call shows one character more, beginning with none; an empty text never reports
 * an end.
 */
#include "client/ui/controls/Typewriter.h"

#include "client/prelude.h"

bool TypeOn(const Ref<Label>& label, const std::string& text, int& shown, int& frames, int pace) {
    if (text.empty() || ++frames < pace) return false;
    frames = 0;
    label->SetText(Text::Sub(text, 0, shown));
    return ++shown > Text::Length(text);
}
