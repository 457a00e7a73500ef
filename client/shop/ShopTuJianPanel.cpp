#include "client/shop/ShopTuJianPanel.h"

void ShopTuJianPanel::CreateChange(int, int, CallBackFunctionWithObject, Value) {
    // TODO: list the pieces by suit, hand over the tapped one and close.
}
