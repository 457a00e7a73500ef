#pragma once

#include "client/ui/BasePanel.h"

class PackageVo;
class StaticJiaYuanNongTianVo;

/// Lets the player fix the crop of a field with a seed from his bag.
class PANEL(JiaYuanFarmChooseSeedPanel,
            "UI/JiaYuanPanel/JiaYuanFarmPanel/JiaYuanFarmChooseSeedPanel") JiaYuanFarmChooseSeedPanel
    : public BasePanel {
public:
    int index = 0;  // the field
    Ref<StaticJiaYuanNongTianVo> staticNongTianVo;
    Ref<PackageVo> packageVoZuanShi;
    Ref<PackageVo> packageVoJiBan;
    Ref<PackageVo> packageVoShenQi;
    Ref<PackageVo> packageVoXueJing;
    CHILD Ref<Label> txtNumZuanShi;
    CHILD Ref<Label> txtNumJiBan;
    CHILD Ref<Label> txtNumShenQi;
    CHILD Ref<Label> txtNumXueJing;
    CHILD Ref<Node> btnZuanShi;
    CHILD Ref<Node> btnJiBan;
    CHILD Ref<Node> btnShenQi;
    CHILD Ref<Node> btnXueJing;

    static bool HasSeeds();

    void Create(int index);
    void BtnClick(Ref<Node> clicked);
    /// The weight of a reward type among the entries of a drop table; 0 when it has none.
    int GetGaiLv(int target, Ref<List<std::string>> dropTable);

private:
    void Sow(int seed, int type);
};
