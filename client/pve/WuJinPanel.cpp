/*
 * Holds one percentage shared by the whole program, starting at zero.
 */
#include "client/pve/WuJinPanel.h"

#include "client/prelude.h"

int WuJinPanel::LastBuff = 0;
