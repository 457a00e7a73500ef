#pragma once

#include "client/ui/BasePanel.h"

class MyDateTime;
class StaticZhenYingListVo;

/// What both hubs of the camp war show: the camps' shares, the player's standing, the day with its countdown and the
/// camp's mascot. Its widgets are the block `CampHub`.
class ZhenYingZhanPanel : public BasePanel {
public:
    CHILD Ref<Image> imgZhenYing;
    CHILD Ref<Image> imgFlag;
    CHILD Ref<Image> imgHero;  // holds the mascot and takes its taps
    CHILD Ref<Label> txtDay;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Label> txtJiFenWoFang;
    CHILD Ref<Label> txtJiFenDiFang;
    CHILD Ref<Label> txtWoFang;
    CHILD Ref<Label> txtDiFang;
    CHILD Ref<Label> txtZhenYingBi;
    CHILD Ref<Label> txtRank;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Label> txtJieDuan;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> btnRank;
    CHILD Ref<Node> btnTask;
    CHILD Ref<Node> btnShop;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<TweenScale> tweenScaleBubble;
    CHILD Ref<Node> taskPoint;
    float talkCloseTime = 5;
    int64_t targetTime = 0;
    Ref<MyDateTime> tm;  // the time that is left
    int randomCamp = 0;  // which of the two camps a player without one sees
    bool talking = false;
    Ref<StaticZhenYingListVo> staticZhenYingListVo;

    /// When the fights of the server's current day begin, or on the day of rest those of the next; 0 on other days.
    static int64_t GetTargetTime();

    void OnStart() override;
    void Remove() override;
    void OnFrame() override;
    virtual void BtnClick(Ref<Node> btn);
    virtual void ShowView(Value);
    virtual void ShowRoleVo(Value);
    virtual void ShowRank(Value);
    virtual void ShowJieDuan(Value);
    void UpdateTaskPoint(Value);
    void OnCloseTalk(Value);

private:
    void ShowCamp();
    void ChooseTalk();
    void OpenTalk();
    void CancelTalkTimer();
};
