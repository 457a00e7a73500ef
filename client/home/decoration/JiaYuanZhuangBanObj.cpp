/*
 * Switches the parts of one grid tile: its label, the mark for a usable cell, and two pictures
 * tinted alike, so that selecting keeps the colour.
 */
#include "client/home/decoration/JiaYuanZhuangBanObj.h"

bool JiaYuanZhuangBanObj::Enable() const { return _enable; }

void JiaYuanZhuangBanObj::Enable(bool enable) {
    _enable = enable;
    objSel->Active(enable);
}

void JiaYuanZhuangBanObj::Create(int x, int y) { text->SetText(std::to_string(x) + "," + std::to_string(y)); }

void JiaYuanZhuangBanObj::Select(bool selected) {
    select->GetNode()->Active(selected);
    noSelect->GetNode()->Active(!selected);
}

void JiaYuanZhuangBanObj::ChangeColor(Color color) {
    select->Tint(color);
    noSelect->Tint(color);
}
