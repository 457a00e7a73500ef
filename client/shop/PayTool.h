#pragma once

#include "engine/prelude.h"
#include "engine/reflect/State.h"

class StaticChongZhiVo;

/// The pay buttons, named by the class that holds them. Each sells on its own set of platforms.
enum class PayButton {
    Active15LiBaoBar,
    Active15PanelMeiRi,
    TeHuiGiftBar,
    XinYuanLiBaoBar,
    ChongZhiBar,
    HeroSkinCell,
    YueKaPanel,
    ChengZhanJiJinPanel,
    QiRiComponent,
    MeiZhouLiBaoBar,
    ZhengYiLiBaoPanel,
    SSLiBaoPanel,
    SSsuiJiLiBaoPanel,
    HuoDongLiBaoPanel,
    JueXingLiBaoPanel,
    ShenQiLiBaoPanel,
    XianShiLiBaoBar,
    ChaoZhiLiBaoPanel,
    ChaoZhiLiBaoBar,
    ZhanLingPanel,
    ZhanLingBar
};

/// Starts the purchase of everything that is sold for money. The client credits nothing: the payment provider tells
/// the game server, whose recharge message brings the goods.
class PayTool : public Object {
public:
    /// One press of a pay button, after its panel's own checks. Does nothing without a product, without a platform
    /// account, beyond a minor's cap, or where this platform does not sell it.
    static void StartPay(Ref<StaticChongZhiVo> product, PayButton button);
    /// Whether it was ordered last. What a store says of a payment does not name the product.
    static bool IsOrdered(Ref<StaticChongZhiVo> product);
    /// Where the provider tells the chosen server of a payment; `path` begins with "/".
    static std::string NotifyAddress(std::string path);

private:
    LIVES_WITH(Player) static int ordered;

    static std::string OrderText(Ref<StaticChongZhiVo> product);
};
