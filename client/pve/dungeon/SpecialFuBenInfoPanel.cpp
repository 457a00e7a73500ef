/*
 * Lays out one icon per recommended hero in rows of six, then centres the group and fits the
 * background to the number of rows.
 */
#include "client/pve/dungeon/SpecialFuBenInfoPanel.h"

#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"

namespace {
constexpr int Columns = 6, Pitch = 105, Inset = 50, OneLineHeight = 255;
}

void SpecialFuBenInfoPanel::Create(Ref<List<int>> idList) {
    this->idList = idList;
    ShowView({});
}

void SpecialFuBenInfoPanel::ShowView(Value) {
    if (!idList) return;
    Tools::ClearTransFormChild(groupHero);
    for (int i = 0; i < idList->Count(); ++i) {
        // The seventh hero, i = 6, opens the second row at x = 50, y = -155.
        Vector3 place{static_cast<float>(i % Columns * Pitch + Inset),
                      static_cast<float>(-(i / Columns) * Pitch - Inset), 0};
        Ref<HeroIcon> icon = Make<HeroIcon>(groupHero, place);
        HeroLook::ShowTemplate(icon, idList->At(i));
        icon->txtJie->GetNode()->Active(false);
    }
    // A short line of them stands in the middle.
    const int width = std::min(idList->Count(), Columns) * Pitch;
    // Four heroes are 420 wide, so the group starts at -210 times its scale.
    groupHero->Position({groupHero->Scale().x * static_cast<float>(-width) / 2, groupHero->Position().y, 0});
    // One to six heroes give a height of 255, seven to twelve give 360.
    bg->Height((idList->Count() - 1) / Columns * Pitch + OneLineHeight);
}
