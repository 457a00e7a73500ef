#pragma once

#include "client/ui/BasePanel.h"

class StaticGameLevelSaoDangVo;
class StaticVipVo;

/// Asks how a quick battle is to be paid: with diamonds, so often a day as the VIP level allows, or with a ticket.
class PANEL(QuickBattleConfirmPanel, "UI/GameLevelPanel/QuickBattleConfirmPanel") QuickBattleConfirmPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtZuanShi;
    CHILD Ref<Label> txtItem;
    CHILD Ref<Node> btnZuanShi;
    CHILD Ref<Node> btnItem;
    Ref<StaticGameLevelSaoDangVo> staticSaoDangVo;  // the next one's price; none when no more are sold today
    Ref<StaticVipVo> vipVo;

    void ShowView();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void OnChange(Value);
    int DailyNumber();
    void Fight(bool withTicket);
};
