#include "client/shop/XianShiLiBaoPanel.h"

bool XianShiLiBaoPanel::paying = false;
