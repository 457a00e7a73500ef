#include "client/home/JiaYuanPanel.h"

void JiaYuanPanel::Create(int type) { homeType = type; }
