#pragma once

#include "client/ui/BasePanel.h"

class ZuDuiRoleVo;

/// The menu of a team mate. The leader and the admins find more in it than the others.
class PANEL(ZuDuiSubListPanel, "UI/ZuDuiZhanPanel/ZuDuiSubListPanel") ZuDuiSubListPanel : public BasePanel {
public:
    CHILD Ref<Node> ts;
    CHILD Ref<Node> anchorTs;  // the menu reaches no lower
    CHILD Ref<Widget> btnContainer;
    CHILD Ref<Widget> bg;
    CHILD Ref<Widget> btnAdd;
    CHILD Ref<Widget> btnChat;
    CHILD Ref<Widget> btnBlock;
    CHILD Ref<Widget> btnRangWei;  // hands the lead over
    CHILD Ref<Widget> btnRenMing;  // appoints an admin
    CHILD Ref<Widget> btnCheXiao;  // revokes one
    CHILD Ref<Widget> btnKick;
    Ref<ZuDuiRoleVo> roleVo;
    Vector3 pos;

    /// The place is in pixels from the middle of the screen.
    void Create(Ref<ZuDuiRoleVo> member, float x, float y, float z);
    void OnStart() override;
    void ShowView();
    void BtnClick(Ref<Node> clicked);

private:
    RefList<Widget> Offered();
    void Place();
    void AskToKick();
    void Transfer(Value);
    void Appoint(Value);
    void Revoke(Value);
    void Kick(Value);
    void CloseWith(std::string tip);
};
