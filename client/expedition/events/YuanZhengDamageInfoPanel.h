#pragma once

#include "client/ui/BasePanel.h"

class YuanZhengHeroSimpleCell;

/// The team after this attempt at a battle and after the one before it; the player chooses which counts.
class PANEL(YuanZhengDamageInfoPanel,
            "UI/YuanZhengPanel/YuanZhengBattleInfoPanel/YuanZhengDamageInfoPanel") YuanZhengDamageInfoPanel
    : public BasePanel {
public:
    CHILD Ref<Node> groupNow;
    CHILD Ref<Node> group0;
    CHILDREN(18) RefList<YuanZhengHeroSimpleCell> herosNow;
    CHILD Ref<Node> imgChoose;
    CHILD Ref<Node> imgChoosed;
    CHILD Ref<Node> groupLast;
    CHILD Ref<Node> group1;  // only when somebody survived the last attempt
    CHILDREN(18) RefList<YuanZhengHeroSimpleCell> herosLast;
    CHILD Ref<Node> imgChoose0;
    CHILD Ref<Node> imgChoosed0;

    void Show(Value);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
