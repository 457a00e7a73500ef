/*
 * Draws the map of the two roads before the fights and counts down to them. OnStart asks the
 * server for the war's state, and ShowView redraws the map from CampWar::State at once and again
 * at each response: camps, strongholds, layout and the hint on the button. ShowView also sets
 * targetTime, which OnFrame compares with the server clock; when it has passed, the battlefield
 * panel opens and this one closes. Marks in localStorage keep the daily tip and the button's hint
 * from coming back once they have been dealt with.
 */
#include "client/campwar/roads/ZhenYingZhanZhunBeiPanel.h"

#include "client/campwar/CampLook.h"
#include "client/campwar/CampWar.h"
#include "client/campwar/ZhenYingZhanBuZhenPanel.h"
#include "client/campwar/ZhenYingZhanPanel.h"
#include "client/campwar/roads/ZhenYingZhanZhunBeiJuDianCell.h"
#include "client/core/constants/ZhenYingDefine.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingData.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
using Map = ZhenYingZhanZhunBeiPanel;
using Stronghold = ZhenYingZhanZhunBeiJuDianCell;
using Camp = ZhenYingDefine;

constexpr float OwnFlagHeight = 0, OtherFlagHeight = 125;

struct Layout {
    int camp1, camp2;
    Ref<Node> Map::*group;
};
// The order of the two camps matters: each pair stands here twice, since the mirrored war has its
// own group. Four camps in ordered pairs give 4 * 3 = 12 rows.
constexpr Layout layouts[] = {
    {Camp::RenZu, Camp::EMoZu, &Map::group1_2},       {Camp::EMoZu, Camp::RenZu, &Map::group2_1},
    {Camp::RenZu, Camp::ShouZu, &Map::group1_3},      {Camp::ShouZu, Camp::RenZu, &Map::group3_1},
    {Camp::RenZu, Camp::WangLingZu, &Map::group1_4},  {Camp::WangLingZu, Camp::RenZu, &Map::group4_1},
    {Camp::EMoZu, Camp::ShouZu, &Map::group2_3},      {Camp::ShouZu, Camp::EMoZu, &Map::group3_2},
    {Camp::EMoZu, Camp::WangLingZu, &Map::group2_4},  {Camp::WangLingZu, Camp::EMoZu, &Map::group4_2},
    {Camp::ShouZu, Camp::WangLingZu, &Map::group3_4}, {Camp::WangLingZu, Camp::ShouZu, &Map::group4_3},
};

std::string TeamsSeenKey() {
    // Login name and start time tie the mark to one account and one war, so a war with another
    // start time shows the hint again.
    return "ZhenYingZhanZhunBei" + GameMain::instance->loginName + std::to_string(CampWar::State()->startTime);
}

void SetHeight(const Ref<Node>& node, float y) { node->Position({node->Position().x, y, node->Position().z}); }

/// So that a window of this length stays on the map.
float OnMap(float offset, float map, float window) {
    // Half of what the map has beyond the window is the furthest shift either way. Map 1000 and
    // window 600 give 200, so an offset of 350 becomes 200. A map smaller than the window gives 0
    // and stays centred; without the max, clamp would get a lower bound above its upper one.
    float most = std::max(map - window, 0.0f) / 2;
    return std::clamp(offset, -most, most);
}
}

void ZhenYingZhanZhunBeiPanel::OnStart() {
    OnClick(Bind(this, &ZhenYingZhanZhunBeiPanel::BtnClick), btnBuZhen);
    tm = New<MyDateTime>(Data().GetServerTime() / 1000, 0);
    CampWar::AskForState();
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN, Bind(this, &ZhenYingZhanZhunBeiPanel::ShowView));
    ShowView({});
    HintOnceADay();
}

void ZhenYingZhanZhunBeiPanel::Remove() {
    if (UIManager::instance) Panels().Destroy(PANEL_ID::ZhenYingZhanBuZhenPanel);
}

void ZhenYingZhanZhunBeiPanel::HintOnceADay() {
    Ref<MyDateTime> today = CampWar::LocalTime();
    std::string key = "ZhenYingZhanZhunBeiPanelTip" + GameMain::instance->loginName +
                      FillMarks("^1^2^3", {today->_year, today->_month, today->_day});
    if (!localStorage::getItem(key).empty()) return;
    Confirm(Tr("dishipi0219"), nullptr);
    localStorage::setItem(key, "true");
}

void ZhenYingZhanZhunBeiPanel::OnFrame() {
    // Times are in milliseconds and the label takes seconds. The label is held at 0, while the
    // unclamped value decides the change of panel.
    int64_t left = targetTime - Data().GetServerTime();
    txtTime->SetText(CampLook::TimeLeft(tm, std::max<int64_t>(left, 0) / 1000));
    if (left >= 0) return;
    Panels().Create(PANEL_ID::ZhenYingZhanHuiZhanPanel);
    Panels().Destroy(PANEL_ID::ZhenYingZhanZhunBeiPanel);
}

void ZhenYingZhanZhunBeiPanel::BtnClick(Ref<Node>) {
    buZhenPt->Active(false);
    localStorage::setItem(TeamsSeenKey(), "true");
    if (CampWar::State()->baoming) ZhenYingZhanBuZhenPanel::OpenAt(ZhenYingZhanBuZhenPanel::TeamsOnly);
    else Tip(Tr("dishipi0220"));
}

// ---- drawing

void ZhenYingZhanZhunBeiPanel::ShowView(Value) {
    targetTime = ZhenYingZhanPanel::GetTargetTime();
    if (targetTime < Data().GetServerTime()) Panels().Destroy(PANEL_ID::ZhenYingZhanZhunBeiPanel);
    ShowCamps();
    MarkOwnCamp();
    Stronghold::ShowRoad(1, cells1_1, cells1_2, true);
    Stronghold::ShowRoad(2, cells2_1, cells2_2, true);
    Vector2 middle = PlaceStrongholds(ShowLayout());
    // Only the first drawing centres the map; exchange clears the flag at once, so later responses
    // leave the view where it is.
    if (std::exchange(ifMove, false)) CentreOn(middle);
    buZhenPt->Active(CampWar::State()->baoming && localStorage::getItem(TeamsSeenKey()).empty());
}

void ZhenYingZhanZhunBeiPanel::ShowCamps() {
    auto show = [](int camp, const Ref<Image>& flag, const Ref<Image>& emblem, const Ref<Image>& glow,
                   const Ref<Label>& wins) {
        CampLook::ShowPicture(flag, camp, CampLook::Flag);
        CampLook::ShowPicture(emblem, camp, CampLook::Emblem);
        CampLook::ShowPicture(glow, camp, CampLook::Glow);
        wins->SetText(std::to_string(Stronghold::WinsOf(camp, 1) + Stronghold::WinsOf(camp, 2)));
    };
    show(CampWar::State()->camp1, imgFlag0, imgZhenYing0, imgGuang0, txtWinNum0);
    show(CampWar::State()->camp2, imgFlag1, imgZhenYing1, imgGuang1, txtWinNum1);
}

void ZhenYingZhanZhunBeiPanel::MarkOwnCamp() {
    const ZhenYingData& war = *CampWar::State();
    bool first = war.camp == war.camp1;
    // With baoming set and a camp that is neither of the two, glows and flags stay untouched.
    // Without baoming both glows go off and the flags keep their heights.
    if (war.baoming && !first && war.camp != war.camp2) return;
    imgGuang0->GetNode()->Active(war.baoming && first);
    imgGuang1->GetNode()->Active(war.baoming && !first);
    if (!war.baoming) return;
    SetHeight(groupFlag0, first ? OwnFlagHeight : OtherFlagHeight);
    SetHeight(groupFlag1, first ? OtherFlagHeight : OwnFlagHeight);
}

Ref<Node> ZhenYingZhanZhunBeiPanel::ShowLayout() {
    const ZhenYingData& war = *CampWar::State();
    // Stays the choice when no row matches, so there is always a layout to place the cells by.
    Ref<Node> shown = group1_2;
    for (const Layout& layout : layouts)
        if (layout.camp1 == war.camp1 && layout.camp2 == war.camp2) shown = this->*layout.group;
    for (const Layout& layout : layouts) (this->*layout.group)->Active(this->*layout.group == shown);
    return shown;
}

Vector2 ZhenYingZhanZhunBeiPanel::PlaceStrongholds(Ref<Node> layout) {
    std::vector<Ref<Stronghold>> cells;
    for (const RefList<Stronghold>& side : {cells1_1, cells1_2, cells2_1, cells2_2})
        for (const Ref<Stronghold>& cell : *side) cells.push_back(cell);
    const int count = static_cast<int>(cells.size());
    Vector2 sum;
    // Child i of the layout is the place of cell i, so the children must follow the order of the
    // four lists, three cells each: child 4 places the second cell of cells1_2. A child whose name
    // does not start with p uses up its index without placing its cell.
    for (int i = 0; i < std::min(count, layout->ChildCount()); ++i) {
        if (!layout->Child(i)->Name().starts_with("p")) continue;
        Vector3 place = layout->Child(i)->Position() + layout->Position();
        cells[i]->GetNode()->Position(place);
        sum = sum + place.Flat();
    }
    return sum * (1.0f / static_cast<float>(count));
}

void ZhenYingZhanZhunBeiPanel::CentreOn(Vector2 middle) {
    Vector2 offset{OnMap(middle.x, static_cast<float>(maxBg->Width()), pn->Width()),
                   OnMap(middle.y, static_cast<float>(maxBg->Height()), pn->Height())};
    // Clip offset and position are opposite, so the window keeps its place on the screen while the
    // map shifts below it.
    pn->ClipOffset(offset);
    pn->GetNode()->Position({-offset.x, -offset.y, 0});
}
