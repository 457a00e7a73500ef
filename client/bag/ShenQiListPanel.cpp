#include "client/bag/ShenQiListPanel.h"

void ShenQiListPanel::OpenShenQi(int) {
    // TODO: open the hero's artifact or its task.
}
