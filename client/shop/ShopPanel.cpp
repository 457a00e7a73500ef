#include "client/shop/ShopPanel.h"

int ShopPanel::NowType = P_JINBI;

void ShopPanel::ChangeRadio(int) {
    // TODO: select the tab and make it the current one.
}
