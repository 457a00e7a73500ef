/*
 * Puts the given name between the brackets of a fixed announcement in the label.
 */
#include "client/legacy/LoginDaHuangDiEft.h"

void LoginDaHuangDiEft::Create(std::string roleName) { txtName->SetText(Literal("大皇帝[" + roleName + "]上线了")); }
