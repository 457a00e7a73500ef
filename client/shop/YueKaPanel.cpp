/*
 * Accepts a tab number and leaves the panel as it is.
 */
#include "client/shop/YueKaPanel.h"

void YueKaPanel::Create(int) {}
