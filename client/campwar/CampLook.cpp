/*
 * Turns the state of the camp war into the pictures, names, shares, places and times that its
 * screens show. The methods keep nothing of their own: they read CampWar's state, the camp table
 * and the last ranking at each call, and write to the widgets handed in or return text. A screen
 * therefore calls them again whenever the server sends news.
 */
#include "client/campwar/CampLook.h"

#include "client/campwar/CampWar.h"
#include "client/config/StaticZhenYingListPool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/TimeText.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/model/ZhenYingData.h"
#include "client/prelude.h"

#include <cmath>

namespace {
constexpr int LastNumberedPlace = 32;

struct PlaceBand {
    int last;
    const char* key;
};
// Ascending, because OwnPlace takes the first band that reaches the place: 33 to 100 get the first
// text, 101 to 300 the second.
constexpr PlaceBand bands[] = {{100, "dishipi0208"}, {300, "dishipi0209"}};
}

void CampLook::ShowPicture(Ref<Image> image, int camp, std::string ending) {
    Ref<StaticZhenYingListVo> row = CampWar::Camp(camp);
    if (!row) return;
    image->SetPicture(ResourceManager::instance->GetPicRes("zhenYing/" + row->icon + ending));
    image->MakePixelPerfect();
}

std::string CampLook::NameOf(int camp) {
    Ref<StaticZhenYingListVo> row = CampWar::Camp(camp);
    return row ? row->name : "";
}

void CampLook::ShowSides(Ref<Label> name1, Ref<Label> side1, Ref<Label> name2, Ref<Label> side2) {
    const ZhenYingData& war = *CampWar::State();
    // Until the player has signed up, neither camp is his, so both side labels stay empty.
    auto side = [&war](bool own) { return war.baoming ? " " + Tr(own ? "dishipi0195" : "dishipi0196") + " " : ""; };
    name1->SetText(NameOf(war.camp1));
    name2->SetText(NameOf(war.camp2));
    side1->SetText(side(war.camp == war.camp1));
    side2->SetText(side(war.camp != war.camp1));
}

void CampLook::ShowShares(Ref<Label> firstShare, int64_t first, Ref<Label> secondShare, int64_t second) {
    // Rounding one share up and the other down keeps the total at 100: scores 1 and 2 give 33.3
    // and 66.7, shown as 33% and 67%. A sum of 0 would divide by zero, so both show 0%.
    auto text = [sum = static_cast<float>(first + second)](int64_t score, bool up) {
        float share = sum == 0 ? 0 : static_cast<float>(score) * 100 / sum;
        return std::to_string(Number::ToInt(up ? std::ceil(share) : std::floor(share))) + "%";
    };
    firstShare->SetText(text(first, first >= second));
    secondShare->SetText(text(second, first < second));
}

std::string CampLook::OwnPlace(std::string unrankedKey) {
    int place = Data().rankModel->meRank->rank;
    if (!CampWar::State()->baoming || place < 1) return Tr(unrankedKey);
    if (place <= LastNumberedPlace) return std::to_string(place);
    for (const PlaceBand& band : bands)
        if (place <= band.last) return Tr(band.key);
    return Tr(unrankedKey);
}

std::string CampLook::TimeLeft(Ref<MyDateTime> clock, int64_t seconds) {
    // The seconds left are set as a time since the epoch and read back as a time of day, so 90000
    // seconds, or 25 hours, show as one hour.
    clock->UpdateTime(seconds);
    return TimeText::Hours(clock->SecondOfDay());
}

void CampLook::ShowNextFight(Ref<Label> label, Ref<MyDateTime> clock, std::string caption) {
    std::string time = CampWar::NextFight(clock);
    label->GetNode()->Active(!time.empty());
    if (!time.empty()) label->SetText(caption.empty() ? time : caption + " " + time);
}
