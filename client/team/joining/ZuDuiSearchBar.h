#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class ZuDuiListVo;

/// A team in the list, with the button that applies to it or takes the application back.
class TEMPLATE("UI/ZuDuiZhanPanel/ZuDuiSearchBar") ZuDuiSearchBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTeamName;
    CHILD Ref<Label> txtLeader;
    CHILD Ref<Label> txtMemberNum;
    CHILD Ref<Label> txtRank;  // the total damage
    CHILD Ref<Label> txtYesterdayDamage;
    CHILD Ref<Image> texHead;
    CHILD Ref<Node> btnJoin;
    CHILD Ref<Node> btnShenQingZhong;  // an application is waiting
    Ref<ZuDuiListVo> zuDuiListVo;

    void OnStart() override;
    void Create(Value team) override;
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;
    /// Applies to the team that the question was about; without one, to this row's.
    void OnJoinConfirm(Value team);

private:
    void AskToJoin();
    void OnWithdrawConfirm(Value team);
    void ShowApplied(bool applied);
};
