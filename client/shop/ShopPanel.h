#pragma once

#include "client/ui/BasePanel.h"

/// The shops, a tab for each.
class TEMPLATE("UI/ShopPanel/ShopPanel") ShopPanel : public BasePanel {
public:
    // The tabs, as in the shop table's `shopId`.
    static constexpr int P_JINBI = 1;
    static constexpr int P_RMB = 2;
    static constexpr int P_WUJINBI = 3;
    static constexpr int P_JJC = 4;
    static constexpr int P_TAOZHUANG = 5;
    static constexpr int P_YUANZHENG = 6;

    static int NowType;  // the tab whose prices the goods cells show; the camp shop sets it to 7 or 8

    /// Chooses the tab, right after the panel is opened.
    void ChangeRadio(int type);
};
