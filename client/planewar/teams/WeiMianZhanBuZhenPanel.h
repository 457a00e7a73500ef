#pragma once

#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class HeroVo;
class WarSlotIcon;
class WeiMianZhanBuZhenCellIcon;

/// Where the player fills his three teams and signs up with them. A finalist may only rearrange them here.
class PANEL(WeiMianZhanBuZhenPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanBuZhenPanel/WeiMianZhanBuZhenPanel") WeiMianZhanBuZhenPanel
    : public BasePanel {
public:
    LIVES_WITH(Scene) static bool ifModify;  // the player cleared the teams to sign up anew; it unlocks the slots

    CHILDREN(6) RefList<WeiMianZhanBuZhenCellIcon> herosFirstLst = NewList();
    CHILDREN(6) RefList<WeiMianZhanBuZhenCellIcon> herosSecondLst = NewList();
    CHILDREN(6) RefList<WeiMianZhanBuZhenCellIcon> herosThirdLst = NewList();
    Ref<HeroVo> currentHeroVo;
    CHILD Ref<Node> BtnBaoMing;
    CHILD Ref<Node> btnChongXinBuZhen;
    CHILD Ref<Node> sp1SignUp;
    CHILD Ref<Node> sp2Modify;
    CHILD Ref<Label> txtHint;
    Ref<WeiMianZhanBuZhenCellIcon> currentCellIcon;
    bool isEnough = true;  // every slot is filled
    bool isFinal = false;

    /// 1 for a finalist's change.
    void Create(int value);
    void UpdateBuZhen(Value);
    void ShowView(Value);
    void IconClick(Value icon);
    void BuZhenShangZhen(Value hero);
    void BuZhenMove(Value icon);
    void BtnClick(Ref<Node> clicked);
    void ConfirmBaoMing(Value);
    /// Any news of the war's state closes the panel, but for what a relink tells: the player goes on.
    void BaoMing(Value);

    void OnStart() override;

private:
    void GoOn(Value);
    RefList<WarSlotIcon> Slots();
    void AskToSend();
    void StartOver(Value);
};
