#pragma once

#include "client/ui/lists/SelfScrollBar.h"

class MyDateTime;
class WeiMianZhanBiWuVo;

/// One match of the finals. Its data is a list of the match's number and whether it is of this war.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanJueZhanPanel/WeiMianZhanJueZhanBar") WeiMianZhanJueZhanBar
    : public SelfScrollBar {
public:
    CHILD Ref<Node> btnVideo;
    CHILD Ref<Sprite> btnZhiChi;
    CHILD Ref<Node> dianzanPoint;
    CHILD Ref<Image> icon1;
    CHILD Ref<Image> icon2;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Label> txtName2;
    CHILD Ref<Sprite> imgFlag1;
    CHILD Ref<Sprite> imgFlag2;
    CHILD Ref<Label> txtRank;
    CHILD Ref<Label> txtCountDown;
    CHILD Ref<Node> objLunKong1;  // nobody has this place
    CHILD Ref<Node> objLunKong2;
    Ref<WeiMianZhanBiWuVo> biWuVo;
    int64_t startTime = 0;  // of the bets
    int64_t endTime = 0;
    int64_t gameStartTime = 0;  // of the evening
    int64_t battleStartTime = 0;
    Ref<MyDateTime> nowDt;
    bool ifBenJie = false;  // of this war

    void Create(Value data) override;
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;
    void OnFrame() override;

private:
    void ShowPlayers();
    void ShowSupport();
    void ShowCountDown();
};
