/*
 * Lays out all heroes of one quality as a grid of icons four wide, and sizes the background and
 * the whole group to fit. The heights build on each other from the inside out, so their order
 * matters.
 */
#include "client/collection/codex/HeroTuJianCell.h"

#include "client/collection/codex/HeroTuJianIcon.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

namespace {
constexpr int Columns = 4, ColumnPitch = 104, RowPitch = 108;
constexpr int Rim = 80, Heading = 70;  // what the background adds to the icons, and the group to the background
constexpr const char* backgrounds[] = {"tujianguan (16)", "tujianguan (13)", "tujianguan (12)",
                                       "tujianguan (11)", "tujianguan (10)", "tujianguan (9)"};
}

void HeroTuJianCell::Create(int quality, RefList<StaticHeroVo> rows) {
    color = quality;
    heros = rows;
    Show();
}

void HeroTuJianCell::Show() {
    if (color < HeroDefine::ColorC) return;
    // Eight heroes need two rows: 216 for the icons, 296 for the background, 366 for the group. An
    // empty list still gets one row.
    icons->Height(std::max(GridRows::Needed(heros->Count(), Columns), 1) * RowPitch);
    imgBg->Height(icons->Height() + Rim);
    content->Height(imgBg->Height() + Heading);
    // Counted from ColorC, hence the check above; qualities beyond ColorSSS share its background.
    imgBg->SpriteName(backgrounds[std::min(color, HeroDefine::ColorSSS) - HeroDefine::ColorC]);
    HeroLook::ShowQuality(imgTitle, color);
    // Show may run again, and old icons would stay beneath the new ones.
    Tools::ClearTransFormChild(icons->GetNode());
    for (int i = 0; i < heros->Count(); ++i) {
        // Centres of the slots: icon 5 is in column 1 of row 1, at x 156 and y 162, negated below
        // so that rows run downwards.
        int x = i % Columns * ColumnPitch + ColumnPitch / 2, y = i / Columns * RowPitch + RowPitch / 2;
        Make<HeroTuJianIcon>(icons->GetNode(), {static_cast<float>(x), static_cast<float>(-y)})->Create(heros->At(i));
    }
}
