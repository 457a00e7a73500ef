#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class EndlessScrollView;

/// The endless tower: the floors around the player's, sweeping, and runs of fights. A run goes on only while this panel
/// stays open below the battle screen, whose result asks for each next fight.
class PANEL(WuJinPanel, "UI/WuJinPanel/WuJinPanel") WuJinPanel : public BasePanel {
public:
    LIVES_WITH(Scene) static int LastBuff;    // in percent, when the last fight was sent; the battle screen shows it
    LIVES_WITH(Scene) static bool Attacking;  // the floor's popup sent a fight that has not begun yet

    CHILD Ref<EndlessScrollView> barScroller;
    CHILD Ref<Sprite> btnSaoDang;
    CHILD Ref<Node> imgTip;
    CHILD Ref<Label> txtSaoDangLevel;
    CHILD Ref<Node> btnBuZhen;
    CHILD Ref<Node> btnShop;
    CHILD Ref<Node> btnBuff;
    CHILD Ref<Node> btnLianXuTiaoZhan;
    CHILD Ref<Label> txtBuff;
    CHILD Ref<Node> groupBuff;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD Ref<Widget> bgTex;
    bool ifScroll = true;  // the next drawing scrolls to the end

    /// Whether today's fights on one floor are used up. If so the player is told, with this advice.
    static bool RefusesFight(std::string advice);
    /// Fights the next floor.
    static void SendFight(std::string questName);

    void SuperAwake() override;
    void RemovePanel() override;
    void Remove() override;
    void ShowView(Value);
    void UpdateAttacking(Value);
    /// With true, sends the next fight of a run; with false the run has ended.
    void UpdateLianXu(Value goOn);
    void BtnClick(Ref<Node> clicked);
    void CallSendPkt(Value);
    void OnSaoDangConfirm(Value);

private:
    void ListFloors();
    void Sweep();
    int RunLength();
    void StartRun();
    void StopRun(std::string reason);
    void OnRound(Value round);
    /// The fight that a run waits for will not come.
    void LoseFight(Value);

    OpenRequest nextFight;  // until it begins, nothing else closes the battle screen of a run
};
