/*
 * Gives the flag its single definition, shared by all instances and off at start.
 */
#include "client/planewar/WeiMianZhanBuZhenPanel.h"

#include "client/prelude.h"

bool WeiMianZhanBuZhenPanel::ifModify = false;
