/*
 * Fills one row of the income panels: two titles chosen by kind, then either the empty group or a
 * grid of reward icons. Create keeps its arguments and draws at once, and a touch on the row only
 * runs the callback it was given.
 */
#include "client/stage/income/OffLineCell.h"

#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

namespace {
constexpr const char* Titles[][2] = {
    {"shengji0002", "dishiwupi0031"}, {"juese0001", "dishiwupi0032"}, {"battle0017", "dishiwupi0033"}};
constexpr int Columns = 4;
}

void OffLineCell::OnStart() { OnClick(Bind(this, &OffLineCell::BtnClick), GetNode()); }

void OffLineCell::Create(std::string drop, int id, Callback<void()> closecb) {
    this->drop = drop;
    this->id = id;
    this->closecb = closecb;
    Show();
}

void OffLineCell::Show() {
    if (id >= Heroes && id <= Others) {
        title->SetText(Tr(Titles[id - Heroes][0]));
        title1->SetText(Tr(Titles[id - Heroes][1]));
    }
    groupEmpty->Active(drop.empty());
    groupFull->Active(!drop.empty());
    if (drop.empty()) return;

    for (const Reward& reward : Reward::Merge(Reward::ParseAll(drop))) {
        // The count before adding is the new icon's place: the sixth has place 5, so it lands at x
        // = 1 * 120 + 10 = 130 and y = -100.
        int place = drops->Count();
        Ref<DropItem> icon = Make<DropItem>(rewardGroup, {static_cast<float>(place % Columns * 120 + 10),
                                                          static_cast<float>(place / Columns * -100), 0});
        icon->groupEft = nullptr;
        icon->Create(reward.ToText());
        drops->Add(icon);
    }
    // Integer division counts the lines after the first: four icons give 3 / 4 = 0 and a height of
    // 142, five give 1 and 242.
    int height = (drops->Count() - 1) / Columns * 100 + 142;
    rect->Height(height);
    container->Height(height);
}

void OffLineCell::BtnClick(Ref<Node>) { closecb(); }
