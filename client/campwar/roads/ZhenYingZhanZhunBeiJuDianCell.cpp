/*
 * Draws the strongholds of both camps on a road and lets the player take that road. ShowRoad
 * counts wins through WinsOf, derives a state for each cell and passes it to Create, which stores
 * it and draws either the map view or the battlefield view. Both views read the cell's stored
 * state, and the war itself comes from the shared CampWar::State, so ShowRoad has to run again to
 * follow a change. A click on the map view leads through a confirmation to TakeRoad, which sends
 * the road.
 */
#include "client/campwar/roads/ZhenYingZhanZhunBeiJuDianCell.h"

#include "client/campwar/CampLook.h"
#include "client/campwar/CampWar.h"
#include "client/model/ZhenYingData.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"

void ZhenYingZhanZhunBeiJuDianCell::ShowRoad(int road, RefList<ZhenYingZhanZhunBeiJuDianCell> firstCamp,
                                             RefList<ZhenYingZhanZhunBeiJuDianCell> secondCamp, bool ifZhunBei) {
    auto show = [&](const RefList<ZhenYingZhanZhunBeiJuDianCell>& cells, int camp, int enemy) {
        // A camp loses as many cells as its enemy has wins on this road, counted from index 0.
        // With 1 win, cell 0 is Taken, cell 1 is Front and cell 2 Standing; with 3 wins all three
        // are Taken and no front is left.
        int lost = WinsOf(enemy, road);
        for (int i = 0; i < cells->Count(); ++i)
            cells->At(i)->Create(camp, road, i < lost ? Taken : i == lost ? Front : Standing, ifZhunBei);
    };
    const ZhenYingData& war = *CampWar::State();
    show(secondCamp, war.camp2, war.camp1);
    show(firstCamp, war.camp1, war.camp2);
}

int ZhenYingZhanZhunBeiJuDianCell::WinsOf(int camp, int road) {
    int wins = 0;
    for (int winner : *(road == 1 ? CampWar::State()->road1WinCamp : CampWar::State()->road2WinCamp))
        wins += winner == camp ? 1 : 0;
    return wins;
}

void ZhenYingZhanZhunBeiJuDianCell::OnStart() {
    OnClick(Bind(this, &ZhenYingZhanZhunBeiJuDianCell::BtnClick), btnBuShu);
}

void ZhenYingZhanZhunBeiJuDianCell::Create(int camp, int road, int state, bool ifZhunBei) {
    this->camp = camp;
    this->road = road;
    this->state = state;
    this->ifZhunBei = ifZhunBei;
    if (ifZhunBei) ShowView();
    else ShowHuiZhen();
}

void ZhenYingZhanZhunBeiJuDianCell::ShowView() {
    const ZhenYingData& war = *CampWar::State();
    btnBuShu->Active(camp == war.camp && war.baoming && state == Front);
    objJianTou->Active(war.road == 0);
    ShowBuilding(CampLook::MapGround);
    objFlag->GetNode()->Active(state == Front);
    ShowPercent();
}

void ZhenYingZhanZhunBeiJuDianCell::ShowHuiZhen() {
    btnBuShu->Active(false);
    Tools::ClearTransFormChild(heroViewParent);
    ShowBuilding(CampLook::BattleGround);
    objFlag->GetNode()->Active(false);
}

void ZhenYingZhanZhunBeiJuDianCell::ShowBuilding(std::string ground) {
    CampLook::ShowPicture(imgDI, camp, ground);
    CampLook::ShowPicture(imgHouse, camp, CampLook::House);
    CampLook::ShowPicture(objXX, camp, CampLook::Ruin);
    CampLook::ShowPicture(objFlag, camp, CampLook::Pennant);
    imgHouse->GetNode()->Active(state != Taken);
    objXX->GetNode()->Active(state == Taken);
}

void ZhenYingZhanZhunBeiJuDianCell::ShowPercent() {
    auto show = [this](int members, int onFirstRoad, int onSecondRoad) {
        float here = static_cast<float>(road == 1 ? onFirstRoad : onSecondRoad);
        // An empty camp gives 0 instead of a division by zero. With 4 members and 1 on this road
        // the share is 0.25 * 100, shown as 25%.
        float share = members == 0 ? 0 : here / static_cast<float>(members) * 100;
        txtPercent->SetText(std::to_string(Number::ToInt(share)) + "%");
    };
    const ZhenYingData& war = *CampWar::State();
    if (camp == war.camp1) show(war.camp1Num, war.camp1Road1Num, war.camp1Road2Num);
    else if (camp == war.camp2) show(war.camp2Num, war.camp2Road1Num, war.camp2Road2Num);
}

void ZhenYingZhanZhunBeiJuDianCell::BtnClick(Ref<Node>) {
    if (!ifZhunBei) return;
    if (CampWar::State()->road != 0) return Tip(Tr("dishipi0223"));
    // Compares the drawn text, so it depends on ShowPercent having run and on its format of a
    // whole number and a percent sign.
    if (txtPercent->GetText() == "50%") return Tip(Tr("dishipi0221"));
    Confirm(Tr("dishipi0222") + " ", Bind(this, &ZhenYingZhanZhunBeiJuDianCell::TakeRoad));
}

void ZhenYingZhanZhunBeiJuDianCell::TakeRoad(Value) { Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::SELECT_ROAD, road); }
