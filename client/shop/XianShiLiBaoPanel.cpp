#include "client/shop/XianShiLiBaoPanel.h"

bool XianShiLiBaoPanel::paying = false;

// TODO: turn to this pack.
void XianShiLiBaoPanel::Create(Ref<StaticChuFaLiBaoVo>) {}
