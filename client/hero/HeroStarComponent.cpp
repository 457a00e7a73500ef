/*
 * Writes a count into the label and hides the whole node below 1.
 */
#include "client/hero/HeroStarComponent.h"

void HeroStarComponent::Create(int count) {
    GetNode()->Active(count >= 1);
    txtStar->SetText(std::to_string(count));
}
