/*
 * Leaves the panel as BasePanel sets it up, whatever the tab.
 */
#include "client/events/XiaoFeiFanLiPanel.h"

void XiaoFeiFanLiPanel::Create(int) {}
