#pragma once

#include "client/ui/lists/SelfScrollBar.h"

class MyDateTime;
class ZhenYingBiWuVo;

/// One match of the finals; its data is the match's number. Its buttons follow the clock.
class TEMPLATE("UI/ZhenYingZhanPanel/ZhenYingZhanJueZhanPanel/ZhenYingZhanJueZhanBar") ZhenYingZhanJueZhanBar
    : public SelfScrollBar {
public:
    CHILD Ref<Node> btnVideo;
    CHILD Ref<Sprite> btnZhiChi;
    CHILD Ref<Node> dianzanPoint;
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
    CHILD Ref<Label> txtRank;
    CHILD Ref<Label> txtCountDown;
    Ref<ZhenYingBiWuVo> biWuVo;
    int64_t startTime = 0;  // of the bets
    int64_t endTime = 0;
    int64_t gameStartTime = 0;    // of the evening's matches
    int64_t battleStartTime = 0;  // of this one
    Ref<MyDateTime> nowDt;

    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> obj) override;

    void OnStart() override;
    void OnFrame() override;

private:
    void ShowPlayers();
    /// Its day has begun, and it is still to be fought.
    bool IsAhead();
    void ShowCountdown();
};
