#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class StaticEquipVo;

/// The catalogue of the equipment that a shop may offer, a row for each suit.
class PANEL(ShopTuJianPanel, "UI/ShopPanel/ShopTuJianPanel") ShopTuJianPanel : public BasePanel {
public:
    // So many levels above the player's own the shops sell.
    static constexpr int GearLead = 10;
    static constexpr int SuitLead = 30;

    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Node> objEmpty;
    int type = 0;  // the shop's tab
    int maxLevel = 0;
    int minLevel = 0;
    CallBackFunctionWithObject func;  // none while the player only browses
    Value param;

    /// For browsing a shop's tab.
    void Create(int type);
    /// As a picker of suit pieces between two grades: `func` gets the template id of the chosen one.
    void CreateChange(int min, int max, CallBackFunctionWithObject func, Value param);
    void Show() override;
    void ShowDataGroup();
    /// The higher level first, then by suit and place.
    int Sort(Ref<StaticEquipVo> a, Ref<StaticEquipVo> b);

private:
    RefList<StaticEquipVo> Pieces();
};
