/*
 * Defines SaveConfig with an empty body, so calling it changes nothing.
 */
#include "client/login/Login.h"

void Login::SaveConfig() {}
