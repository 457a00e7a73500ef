/*
 * Takes the result of an exploration out of the model and lays it out as rewards, totals and one
 * bar for each hero. SuperAwake drives it all: the merged rewards are placed first, and their
 * number then decides the window's layout.
 */
#include "client/pve/explore/TanSuoResultPanel.h"

#include "client/core/constants/ResourceType.h"
#include "client/core/forms/TimeText.h"
#include "client/model/DataPool.h"
#include "client/model/TanSuoModel.h"
#include "client/prelude.h"
#include "client/pve/explore/Parties.h"
#include "client/pve/explore/TanSuoResultBar.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

namespace {
struct Layout {
    float partyY;
    int rewardsHeight, windowHeight;
};

/// For no line of rewards, one, and more, below a full party.
constexpr Layout Layouts[] = {{305, 216, 953}, {225, 296, 1033}, {165, 356, 1093}};
constexpr int Columns = 4, ColumnPitch = 120, LinePitch = 100, HeroPitch = 96;
}

void TanSuoResultPanel::SuperAwake() {
    TanSuoModel& found = *Data().tansuoModel;
    ShowRewards(std::exchange(found.reward, ""));
    txtExp->SetText(Number::ToText(found.exp));
    int64_t away = Data().GetServerTime() / 1000 - found.lastTanSuoTime / 1000;
    // Time beyond the longest exploration is not counted, however late the party is collected.
    txtTime->SetText(TimeText::Hours(std::min(away, Parties::Seconds)));
    // Places beyond the party get index 0 and the same gain; a bar hides itself when no hero is
    // found.
    for (int i = 0; i < heros->Count(); ++i)
        heros->At(i)->Create(i < found.heroIndexs->Count() ? found.heroIndexs->At(i) : 0, found.exp);
}

void TanSuoResultPanel::ShowRewards(std::string reward) {
    int64_t gold = 0;
    int cells = 0;
    for (const Reward& total : Reward::Merge(Reward::ParseWhole(reward))) {
        if (total.type == ResourceType::DROP_YINGBI) {
            gold += total.count;
            continue;
        }
        // Cell 5 goes to column 1 of the second line, at (120, -100). Gold takes no cell, so it
        // leaves no gap.
        Vector3 place{static_cast<float>(cells % Columns * ColumnPitch),
                      static_cast<float>(-(cells / Columns) * LinePitch), 0};
        Make<DropItem>(rewardGroup, place)->Create(total.ToText());
        ++cells;
    }
    txtGold->SetText(Number::ToText(gold));
    FitTo(cells);
}

void TanSuoResultPanel::FitTo(int cellCount) {
    const Layout& layout = Layouts[cellCount == 0 ? 0 : cellCount <= Columns ? 1 : 2];
    BotGroup->Position({BotGroup->Position().x, layout.partyY, 0});
    scrollBg->Height(layout.rewardsHeight);
    const int emptyPlaces = std::max(heros->Count() - Data().tansuoModel->heroIndexs->Count(), 0);
    // Five cells and two empty hero places give 1093 - 192 = 901.
    AllBgSp->Height(layout.windowHeight - emptyPlaces * HeroPitch);
}
