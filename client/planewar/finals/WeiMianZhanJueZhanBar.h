#pragma once

#include "client/arena/wars/FinalsRow.h"

class WeiMianZhanBiWuVo;

/// One match of the finals. Its data is a list of the match's number and whether it is of this war.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanJueZhanPanel/WeiMianZhanJueZhanBar") WeiMianZhanJueZhanBar
    : public FinalsRow {
public:
    CHILD Ref<Image> icon1;
    CHILD Ref<Image> icon2;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Label> txtName2;
    CHILD Ref<Sprite> imgFlag1;
    CHILD Ref<Sprite> imgFlag2;
    CHILD Ref<Node> objLunKong1;  // nobody has this place
    CHILD Ref<Node> objLunKong2;
    Ref<WeiMianZhanBiWuVo> biWuVo;
    bool ifBenJie = false;  // of this war

    void Create(Value data) override;
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;
    void OnFrame() override;

private:
    void ShowPlayers();
    void ShowBets();
};
