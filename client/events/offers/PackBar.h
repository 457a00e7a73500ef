#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"
#include "engine/prelude.h"

class StaticChongZhiVo;
class StaticMengXinRewardVo;

/// What the rows of paid packs share: a title and a background by the pack's table row, and a button to buy it.
class PackBar : public EndlessScrollerBar {
public:
    CHILD Ref<Sprite> imgTitle;
    CHILD Ref<Sprite> imgDi;
    CHILD Ref<Node> btnBuy;

protected:
    void ShowPictures(Ref<StaticMengXinRewardVo> pack);
    /// Both stay empty for a pack without a product.
    static void ShowPrice(Ref<StaticChongZhiVo> product, Ref<Label> price, Ref<Label> vipPoints);
};
