#pragma once

#include "client/ui/BasePanel.h"

class DropItem;
class SpineHeroView;
class StaticHeroVo;
class StaticZuDuiBossVo;

/// The boss of the current map with his life and his spoils. It closes when he falls.
class PANEL(ZuDuiBOSSInfoPanel, "UI/ZuDuiZhanPanel/ZuDuiBOSSInfoPanel") ZuDuiBOSSInfoPanel : public BasePanel {
public:
    CHILD Ref<Node> btnTask;
    CHILD Ref<Node> taskPt;
    CHILD Ref<Label> txtMapName;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtHp;
    CHILD Ref<Sprite> imgProgress;
    CHILDREN(4) RefList<DropItem> dropItems = NewList();
    CHILD Ref<Image> bgTexture;
    CHILD Ref<Node> heroTrans;
    Ref<SpineHeroView> heroView;
    Ref<StaticZuDuiBossVo> staticVo;
    int lastMapId = 0;  // the current map when the panel started

    /// The name of a position from 1 to 32; any other is named like the last.
    static std::string GetMapName(int position);

    void OnStart() override;
    void ShowView(Value);
    void UpdatePt(Value);
    void BtnClick(Ref<Node>);

private:
    void ShowBoss(Ref<StaticHeroVo> hero);
    void ShowSpoils();
};
