#pragma once

#include "client/ui/BasePanel.h"

class HeroIcon;
class JjcRoleVo;

/// The heroes of an opponent, over his row.
class PANEL(PVPPlayerInfoPanel, "UI/PVPPanel/PVPPlayerInfoPanel") PVPPlayerInfoPanel : public BasePanel {
public:
    CHILD Ref<Node> ts;
    CHILDREN(5) RefList<HeroIcon> heros = NewList();
    Ref<JjcRoleVo> jjcVo;

    /// `pos` is the row's place in the world.
    void Create(Ref<JjcRoleVo> jjcVo, Vector3 pos);
    void OnIconClick(Ref<Node> clicked);

    void OnStart() override;
};
