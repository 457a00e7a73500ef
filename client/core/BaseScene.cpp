/*
 * Shows or hides a scene by switching its root node on or off.
 */
#include "client/core/BaseScene.h"

void BaseScene::Hide() { GetNode()->Active(false); }
void BaseScene::Show() { GetNode()->Active(true); }
