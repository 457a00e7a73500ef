/*
 * Shows or hides a scene by switching its root node.
 */
#include "client/legacy/BaseScene.h"

void BaseScene::Hide() { GetNode()->Active(false); }
void BaseScene::Show() { GetNode()->Active(true); }
