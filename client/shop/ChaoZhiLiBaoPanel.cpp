#include "client/shop/ChaoZhiLiBaoPanel.h"

void ChaoZhiLiBaoPanel::Create(int) {
    // TODO: show the tab's packs.
}
