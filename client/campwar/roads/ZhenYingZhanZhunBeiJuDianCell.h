#pragma once

#include "engine/prelude.h"

/// One of a camp's three strongholds on a road, on the map or on the battlefield. Its widgets are the block
/// `Stronghold`.
class ZhenYingZhanZhunBeiJuDianCell : public Component {
public:
    // Its states.
    static constexpr int Front = 1;
    static constexpr int Taken = 2;
    static constexpr int Standing = 3;

    CHILD Ref<Image> imgDI;
    CHILD Ref<Image> imgHouse;
    CHILD Ref<Image> objFlag;
    CHILD Ref<Image> objXX;  // the ruin
    CHILD Ref<Node> btnBuShu;
    CHILD Ref<Node> objJianTou;
    CHILD Ref<Label> txtPercent;  // so many of the camp have taken this road
    CHILD Ref<Node> heroViewParent;
    bool ifZhunBei = false;  // it stands on the map
    int camp = 0;
    int road = 0;
    int state = 0;

    /// Draws both camps' strongholds on road 1 or 2. Those of a camp fall one by one with the wins of the other.
    static void ShowRoad(int road, RefList<ZhenYingZhanZhunBeiJuDianCell> firstCamp,
                         RefList<ZhenYingZhanZhunBeiJuDianCell> secondCamp, bool ifZhunBei);
    static int WinsOf(int camp, int road);

    void Create(int camp, int road, int state, bool ifZhunBei);
    void ShowView();
    void ShowPercent();
    void ShowHuiZhen();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void ShowBuilding(std::string ground);
    void TakeRoad(Value);
};
