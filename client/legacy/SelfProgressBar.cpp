/*
 * Draws a value as a bar and an optional text, and previews another value with a second sprite.
 * SetPre measures against the maxValue that SetValue left.
 */
#include "client/legacy/SelfProgressBar.h"

#include "client/core/forms/OutOf.h"

#include <algorithm>

void SelfProgressBar::OnStart() {
    if (imgPre) imgPre->GetNode()->Active(false);
}

void SelfProgressBar::SetValue(int value, int maxValue, bool percent, int maxWidth) {
    this->maxValue = maxValue;
    nowValue = std::min(value, maxValue);
    // startSize comes on top of the share: 50 of 200 with maxWidth 300 gives 75 + 20 = 95.
    imgBar->Width(maxValue == 0 ? 0
                                : static_cast<int>(static_cast<double>(maxWidth) * nowValue / maxValue + startSize));
    if (!txtProgress) return;
    int64_t hundredths = maxValue == 0 ? 0 : static_cast<int64_t>(nowValue) * 100 / maxValue;
    txtProgress->SetText(percent ? std::to_string(hundredths) + "/100" : OutOf(nowValue, maxValue));
}

void SelfProgressBar::SetPre(int value) {
    imgPre->GetNode()->Active(true);
    // 64 bits keep the product from overflowing before the division.
    int64_t width = maxValue == 0 ? 0 : static_cast<int64_t>(imgDi->Width()) * std::min(value, maxValue) / maxValue;
    imgPre->Size(static_cast<int>(width), imgBar->Height());
}
