/*
 * Puts the given message into the panel's label, replacing its former text.
 */
#include "client/login/ServerStatePanel.h"

void ServerStatePanel::Create(std::string msg) { txtDesc->SetText(msg); }
