#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/DrawerPanel.h"

class DaTiBox;
class DropItem;

/// The quiz: questions against the clock, chests for its points, and more attempts for one of five currencies.
class PANEL(DaTiPanel, "UI/DaTiPanel/DaTiPanel") DaTiPanel : public DrawerPanel {
public:
    CHILD Ref<Node> btnStart;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnRank;
    CHILD Ref<Node> btnExchange;  // chooses the herb
    CHILD Ref<Label> txtHuoDongTime;

    CHILD Ref<Node> groupQuestion;
    CHILD Ref<Label> txtQuestion;
    CHILD Ref<Node> btnA;
    CHILD Ref<Node> btnB;
    CHILD Ref<Node> btnC;
    CHILD Ref<Label> txtA;
    CHILD Ref<Label> txtB;
    CHILD Ref<Label> txtC;
    CHILD Ref<Label> txtTimeCount;

    CHILD Ref<Label> txtTime;  // attempts
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Label> txtAll;
    CHILD Ref<Label> txtRight;
    CHILD Ref<Label> txtTotalTime;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Sprite> imgProgress;
    CHILDREN(5) RefList<DaTiBox> boxes = NewList();

    // The buttons that buy attempts, their prices, and what the player has.
    CHILD Ref<Node> groupDrop0;
    CHILD Ref<Node> groupDrop1;
    CHILD Ref<Node> groupDrop2;
    CHILD Ref<Node> groupDrop3;
    CHILD Ref<Node> groupDrop4;
    CHILD Ref<DropItem> drop0;
    CHILD Ref<DropItem> drop1;
    CHILD Ref<DropItem> drop2;
    CHILD Ref<DropItem> drop3;
    CHILD Ref<DropItem> drop4;
    CHILD Ref<Label> txtJinBi;
    CHILD Ref<Label> txtLaXiangBi;
    CHILD Ref<Label> txtWuJinBi;
    CHILD Ref<Label> txtJingJiBi;
    CHILD Ref<Label> txtJiBan;
    bool enoughGold = false;
    bool enoughWujinbi = false;
    bool enoughJingjibi = false;
    bool enoughJiBan = false;
    bool enoughCaoyao = false;
    bool ifFrame = false;  // the question's clock runs
    // The words of durations.
    std::string strDay;
    std::string strHour;
    std::string strMin;
    std::string strSec;

    void OnStart() override;
    void OnFrame() override;
    void ShowView(Value message);
    void UpdateRoleInfo(Value message);
    void BtnClick(Ref<Node> clicked);
    /// `choice` is the currency, the herb and the number of attempts. Each attempt is a request of its own.
    void SeriesChangeConfirm(Value choice);
    /// The same for one attempt, whatever the number.
    void OnChangeConfirm(Value choice);

private:
    bool IsRunning();
    std::string Duration(int64_t millis);
    void ShowScore();
    void ShowQuestion();
    void StartQuestion();
    void Answer(Ref<Node> button, int answer);
    void OfferAttempts(Ref<Node> button);
    void Buy(Ref<ListBase> choice, int attempts);
    void UnlockButtons(Value);

    OpenRequest starting, answering, buying;
};
