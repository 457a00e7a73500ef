/*
 * Builds the block of one quality in the odds: a heading with the summed chance, then a cell for
 * each table row in two columns. Show sets the heights last, from the number of rows, and
 * BoxShowPanel reads widThis afterwards to place the next bar. A colour of 0 draws nothing.
 */
#include "client/bag/recruit/BoxShowBar.h"

#include "client/bag/recruit/BoxShowCell.h"
#include "client/config/StaticBoxShowPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"
#include "client/ui/UITool.h"

namespace {
// Indexed by colour - 1, as grounds is, so colour 4 gives S. Both must keep the same length.
constexpr const char* letters[] = {"C", "B", "A", "S", "SS"};
constexpr const char* grounds[] = {"zhaohuangailv (3)", "zhaohuangailv (4)", "zhaohuangailv (2)", "zhaohuangailv (5)",
                                   "zhaohuangailv (6)"};
constexpr int ColumnPitch = 275, RowPitch = 110, RowHeight = 116, TitleGap = 30;

// "2.5%" gives 2.5. Text without a percent sign is parsed whole, since substr then runs to its
// end.
double Percent(const std::string& rate) {
    double percent = 0;
    if (!Number::TryDouble(rate.substr(0, rate.find('%')), percent)) Log::Error("\"" + rate + "\" is no chance");
    return percent;
}
}

void BoxShowBar::Create(int quality) {
    color = quality;
    Show();
}

void BoxShowBar::Show() {
    if (color == 0) return;
    if (color >= 1 && color <= std::ssize(letters)) {
        txtDesc->SetText(Tr("jiuguan0006", std::string(letters[color - 1])));
        imgBgCol->SpriteName(grounds[color - 1]);
        HeroLook::ShowQuality(imgColor, color);
    } else {
        imgColor->SpriteName("");
    }
    txtDesc->TextColor(AITool::GetRareColor(color));

    RefList<StaticBoxShowVo> rows = Tables().staticBoxShowPool->GetStaticDataVo(color);
    double sum = 0;
    for (int i = 0; i < rows->Count(); ++i) {
        // Row 3 lands at x 275 and y -110, which is the second column of the second line.
        Vector3 place{static_cast<float>(ColumnPitch * (i % 2)), static_cast<float>(-RowPitch * (i / 2)), 0};
        Make<BoxShowCell>(container->GetNode(), place)->Create(rows->At(i));
        sum += Percent(rows->At(i)->rate);
    }
    txtSum->SetText(Number::ToFixed(sum, 1) + "%");
    RefList<Widget> title = NewList();
    title->Add(txtDesc);
    title->Add(txtSum);
    UITool::SetWidgetLeft(txtContainer, title, TitleGap);

    // Rounds up to whole lines: 5 rows make 3 lines, and 3 * 116 = 348.
    int cellsHeight = (rows->Count() + 1) / 2 * RowHeight;
    container->Height(cellsHeight);
    widThis->Height(container0->Height() + cellsHeight);
    bg->Height(widThis->Height());
}
