/*
 * Turns its node by 100 degrees a second about y.
 */
#include "client/legacy/Rotate.h"

void Rotate::OnStart() { angle = GetNode()->Angles(); }

void Rotate::OnFrame() {
    angle.y += Clock::Delta() * 100;
    GetNode()->Angles(angle);
}
