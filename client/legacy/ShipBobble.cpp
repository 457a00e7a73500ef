/*
 * Swings the node's x and z angles on two sine waves of different speed, by up to 0.75 and 1.5
 * either way, from phases drawn once at the start.
 */
#include "client/legacy/ShipBobble.h"

#include <cmath>

void ShipBobble::OnStart() { mOffset = {Random::Float(0, 10), Random::Float(0, 10), 0}; }

void ShipBobble::OnFrame() {
    mTime.x += Clock::Delta() * 0.7326f;
    mTime.y += Clock::Delta() * 1.2265f;
    GetNode()->Angles({0.75f * std::sin(mOffset.x + mTime.x), 0, 1.5f * std::sin(mOffset.y + mTime.y)});
}
