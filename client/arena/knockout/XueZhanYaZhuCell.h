#pragma once

#include "client/core/ListeningComponent.h"

class MyDateTime;
class SelectGroup;
class XueZhanModel;
class XueZhanYaZhu2Cell;
class XueZhanYaZhu32Cell;
class XueZhanYaZhu4Cell;

/// The knockout inside the blood war's hub: the furthest round that was drawn, and the countdown of its bets.
class TEMPLATE("UI/XueZhanPanel/XueZhanYaZhuCell") XueZhanYaZhuCell : public ListeningComponent {
public:
    // `nowSelect`: 0 to 3 are the quarters of the first round, then come the halves of the second.
    static constexpr int FirstHalf = 4;
    static constexpr int NoPaging = 6;

    CHILD Ref<Node> groupCountDown;
    CHILD Ref<Label> txtCountDown;
    CHILD Ref<Label> imgTimeBg;
    CHILD Ref<Node> groupView;
    CHILD Ref<Node> group32;
    CHILD Ref<Node> group16;
    CHILD Ref<Node> group8;
    CHILD Ref<Node> group4;
    CHILD Ref<Node> group2;
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Node> pt;
    CHILD Ref<SelectGroup> radioGroup;
    CHILD Ref<SelectGroup> radioGroup2;
    CHILD Ref<XueZhanYaZhu32Cell> cell32;
    CHILD Ref<XueZhanYaZhu4Cell> cell4;
    CHILD Ref<XueZhanYaZhu2Cell> cell2;
    CHILD Ref<Node> btnZhongLan;
    CHILD Ref<Node> btnReward;
    Ref<Node> btnQuanMingRule;
    int nowType = 0;  // which bracket
    Ref<XueZhanModel> nowXueZhanModel;
    int nowSelect = 0;
    int64_t startTime = 0;  // of the whole knockout
    int64_t yazhuStartTime = 0;
    int64_t yazhuEndTime = 0;
    int64_t matchStartTime = 0;
    Ref<MyDateTime> tempTime;
    bool ifUpdate = false;
    bool ifFlesh = false;   // the later requests after a match's start were scheduled
    bool firstInit = true;  // the round of 16 was not shown yet

    /// Asks for a bracket, and is blank until it arrives.
    void UpdateData(int type);
    void ShowView(Value);
    void UpdateRedPoint(Value);
    void radioChangeHandler(int part);
    void ChangeSelect();
    /// Ask again when the server has fought the matches, and when their winners are revealed.
    void UpdateSecond(Value);
    void UpdateThird(Value);
    void BtnClick(Ref<Node> clicked);

    void OnCreate() override;
    void OnFrame() override;

private:
    void Clear();
    void ShowStage(int stage);
    void StartCountdown(int stage);
    void HideCountdown();
    void OnMatchStart();

    bool beforeStart = false;  // of the whole knockout, in the last frame
};
