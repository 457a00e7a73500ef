#include "client/battle/BuZhenPanel.h"

void BuZhenPanel::Create(int sysId) { this->sysId = sysId; }
