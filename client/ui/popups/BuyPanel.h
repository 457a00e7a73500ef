#pragma once

#include "client/ui/popups/UseItemPanel.h"
#include "engine/reflect/State.h"

/// Describes an item of the bag and uses some of it; with the second template, describes any reward.
class PANEL(BuyPanel, "UI/PublicPanel/BuyPanel") PANEL(BuyPanel2, "UI/PublicPanel/BuyPanel2") BuyPanel
    : public UseItemPanel {
public:
    // The quiz box that was used last, until its rewards were shown.
    LIVES_WITH(Scene) static int datiboxType;
    LIVES_WITH(Scene) static int datiboxNum;

    CHILD Ref<Sprite> face;
    CHILD_OR_NONE Ref<Sprite> imgColor;
    CHILD_OR_NONE Ref<Node> btnLianZhi;

    /// Opens the popup about an item. One that the table lacks opens nothing.
    static Ref<BuyPanel> About(Ref<PackageVo> item);

    void OnStart() override;
    void Create(Ref<PackageVo> item);
    void Create(std::string entry);
    void BtnClick(Ref<Node> clicked) override;

protected:
    void Used() override;

private:
    void ShowRarity(int rarity);
};
