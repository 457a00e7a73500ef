#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"
#include "engine/reflect/State.h"

class ZuDuiRoleVo;

/// A member of the team. A touch opens his menu, or chooses him while a selection mode is on.
class TEMPLATE("UI/ZuDuiZhanPanel/ZuDuiTeamBar") ZuDuiTeamBar : public EndlessScrollerBar {
public:
    LIVES_WITH(Scene) static bool ifZhuanRang;  // the next leader is being chosen
    LIVES_WITH(Scene) static bool ifGuanLi;     // an admin is being chosen

    CHILD Ref<Image> texHead;
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> objOline;
    CHILD Ref<Node> objOffline;
    CHILD Ref<Label> txtMap;
    CHILD Ref<Node> objLeader;
    CHILD Ref<Label> objMember;
    CHILD Ref<Label> txtDamage;  // yesterday's tasks
    CHILD Ref<Label> txtLastLoginTime;
    CHILD Ref<Node> objZhuanRang;
    Ref<ZuDuiRoleVo> roleVo;

    void OnStart() override;
    void Create(Value member) override;
    void ShowView(Value);
    void BtnClick(Ref<Node> clicked) override;
    /// Hands the lead to the member that the question was about; without one, to this row's.
    void OnConfirm(Value member);
    /// Expels this row's member; for scripts.
    void OnConfirmQuit(Value);

private:
    void OpenMenu();
    void ChooseAdmin();
    void ToggleAdmin(int operate, Value member);
    void Appoint(Value member);
    void Revoke(Value member);
};
