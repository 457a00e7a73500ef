#pragma once

#include "client/arena/wars/FinalsRow.h"

class ZhenYingBiWuVo;

/// One match of the finals; its data is the match's number.
class TEMPLATE("UI/ZhenYingZhanPanel/ZhenYingZhanJueZhanPanel/ZhenYingZhanJueZhanBar") ZhenYingZhanJueZhanBar
    : public FinalsRow {
public:
    // Each player stands in both looks: 1 and 2 in the decided one, 11 and 22 in the other.
    CHILD Ref<Image> icon1;
    CHILD Ref<Image> icon2;
    CHILD Ref<Image> icon11;
    CHILD Ref<Image> icon22;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Label> txtName11;
    CHILD Ref<Label> txtName2;
    CHILD Ref<Label> txtName22;
    CHILD Ref<Sprite> imgFlag1;
    CHILD Ref<Sprite> imgFlag2;
    CHILD Ref<Node> group1;  // decided
    CHILD Ref<Node> group2;  // undecided
    Ref<ZhenYingBiWuVo> biWuVo;

    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> obj) override;

    void OnStart() override;
    void OnFrame() override;

private:
    void ShowPlayers();
};
