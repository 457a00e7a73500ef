#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/DrawerPanel.h"
#include "engine/reflect/State.h"

class BattlePanel;
class HeroIcon;
class SelectBtn;
class SelectGroup;
class TweenController;

/// The simulated battle: the player backs one of two camps, and watches them fight inside this panel.
class PANEL(MoNiZhanPanel, "UI/MoNiZhanPanel/MoNiZhanPanel") MoNiZhanPanel : public DrawerPanel {
public:
    static constexpr int InsurancePrice = 50;

    LIVES_WITH(Run) static int lastChoose;  // which of the three stakes
    /// The next state redraws the controls of the bet. Others must not: they would give away the end of a replay.
    LIVES_WITH(Scene) static bool ifShuaXin;

    CHILD_OR_NONE Ref<Sprite> imgBg;
    CHILD Ref<Node> battleContainer;
    CHILD Ref<Node> groupRound;
    CHILD Ref<Node> btnSkip;
    RefList<HeroIcon> heroList1 = NewList();
    RefList<HeroIcon> heroList2 = NewList();
    CHILD Ref<Node> herosGroup;
    CHILD Ref<Node> btnZhiChi1;
    CHILD Ref<Node> btnZhiChi2;
    CHILD Ref<Node> btnYiZhiChi1;  // in place of the button of the backed camp
    CHILD Ref<Node> btnYiZhiChi2;
    CHILDREN(2) RefList<Label> txtStake = NewList();  // the stake of the open bet, on either of them
    CHILD Ref<SelectGroup> selectGroup;               // the index of each button is its stake
    CHILD Ref<Label> txtPrice1;
    CHILD Ref<Label> txtPrice2;
    CHILD Ref<Label> txtPrice3;
    CHILD Ref<Node> btnLog;
    CHILD Ref<Node> btnChat;
    CHILD Ref<Node> ChatPanel_;
    Ref<TweenController> tc;
    Ref<Image> map;
    CHILD Ref<Node> btnCloseChat;
    CHILD Ref<Node> btnStart;
    CHILD Ref<Node> btnBuyBaoXian;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Label> txtBaoXianTime;
    Ref<Tween> tw1;      // slides the chat
    Ref<Tween> tw2;      // and its closing button
    bool open_ = false;  // the chat is slid in
    CHILD Ref<Node> pt;
    CHILD Ref<Node> objOutOfTime;
    CHILD Ref<Node> btnInfo;
    bool isStartBattle = false;  // from the request until the result is closed
    CHILD_OR_NONE Ref<Sprite> SpriteBattleTime;
    CHILD Ref<Node> Heros;
    RefList<Node> group1 = NewList();  // where the figures stand
    RefList<Node> group2 = NewList();
    RefList<SelectBtn> selectBtns = NewList();
    Ref<BattlePanel> battlePanel;
    Ref<List<int>> lastHero1 = NewList();  // the enemies that are drawn; the model may know the next ones already
    Ref<List<int>> lastHero2 = NewList();

    /// Tells the player when the diamonds are too few.
    static bool CanPay(int price);

    void SuperAwake() override;
    void OnStart() override;
    void ShowView(Value message);
    void UpdateRedPoint();
    void ShowHeroCharacter();
    void radioChangeHandler(int index);
    void OnIconClick(Ref<Node> icon);
    void BtnClick(Ref<Node> clicked);
    /// Buys the insurance.
    void Confirm(Value);

    /// Replays the simulated battle that waits, if there is one.
    void BattleData(Value message);
    void ShowRound(Value round);
    void BattleEnd(Value closedPanel);

private:
    void ForgetLostStart();
    void OnState(Value);
    /// Whether the camps on the screen are those that the server knows.
    bool IsDrawn();
    void ShowBet();
    void ShowCamp(int camp, Ref<List<int>> enemies);
    void ShowReplay(bool replaying);
    void SlideChat(bool in);
    void ChatSlid();
    void OfferBet(int camp);
    void Bet(Value camp);
    void OfferInsurance();
    void RemindOrStart();
    void StartBattle();

    OpenRequest betting, insuring, starting;
};
