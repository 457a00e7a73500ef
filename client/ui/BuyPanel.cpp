/*
 * Starts the shared quiz box record with type and number 0.
 */
#include "client/ui/BuyPanel.h"

int BuyPanel::datiboxType = 0;
int BuyPanel::datiboxNum = 0;
