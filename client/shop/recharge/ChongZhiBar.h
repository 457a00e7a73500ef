#pragma once

#include "engine/prelude.h"

class StaticChongZhiVo;

/// One package of diamonds. From its third purchase on it has its second look.
class ChongZhiBar : public Component {
public:
    CHILD Ref<Node> price1;
    CHILD Ref<Node> price2;
    CHILD Ref<Label> imgXian;  // how often it was bought, up to 2
    CHILD Ref<Node> btnBuy;
    CHILD Ref<Node> btnBuy1;
    CHILD Ref<Label> txtPrice;
    CHILD Ref<Label> txtPrice1;
    CHILD Ref<Label> txtVip;
    CHILD Ref<Label> txtVip1;
    CHILD_OR_NONE Ref<Label> txtName;
    Ref<StaticChongZhiVo> staticShopVo;

    void Create(Ref<StaticChongZhiVo> product);
    void Show();
    void ClickBtn(Ref<Node> clicked);

    void OnStart() override;
};
