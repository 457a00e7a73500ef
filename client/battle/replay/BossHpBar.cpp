/*
 * Draws a life total as stacked layers and animates changes to it. Create sizes the layers,
 * SetStart jumps to a value, and ChangeHp splits a change into one tween per crossed layer, each
 * of which starts the next when it finishes. Positions are measured in layers, so 2.3 means two
 * whole layers under one that is 30% full.
 */
#include "client/battle/replay/BossHpBar.h"

#include "client/core/forms/OutOf.h"
#include "client/prelude.h"

#include <cmath>

namespace {
/// How full the topmost layer is. A boss with nothing but whole layers shows a full one.
float Fraction(double layers) {
    double part = layers - std::floor(layers);
    return part == 0 && layers > 0 ? 1 : static_cast<float>(part);
}

/// Green with all layers, yellow below that, red in the last.
Color ColorOf(int layersLeft, int layers) {
    // The distances are whole numbers and so is their division, which makes the colour jump: of 10
    // layers, 9 down to 1 left give yellow and 0 gives red.
    int half = layers / 2;
    auto fading = [half](int distance) { return std::clamp(1.0f - (half == 0 ? 0 : distance / half), 0.0f, 1.0f); };
    return layersLeft < layers ? Color{1, fading(half - layersLeft), 0, 1} : Color{fading(layersLeft - half), 1, 0, 1};
}
}

void BossHpBar::OnStart() {
    // Create may run before this, and then the bar must stay visible.
    if (!ifCreate) GetNode()->Active(false);
}

void BossHpBar::Create(int64_t maxHp, int barNum, bool ifPercent) {
    if (std::exchange(ifCreate, true)) return;
    GetNode()->Active(true);
    this->maxHp = nowHp = maxHp;
    this->barNum = nowBarNum = std::max(barNum, 1);
    this->ifPercent = ifPercent;
    // At least 1, because LayersOf and ShowLayers divide by it even when there is less life than
    // layers.
    eachBarHp = std::max<int64_t>(maxHp / this->barNum, 1);
    ShowLayers();
    ShowHp();
}

void BossHpBar::SetStart(int64_t hp) {
    nowHp = hp;
    nowBarNum = static_cast<int>(hp / eachBarHp);
    imgBar->GetNode()->Active(true);
    imgBar->FillAmount(Fraction(LayersOf(hp)));
    ShowHp();
    ShowLayers();
}

/// What is left over when the life is cut into layers belongs to the topmost.
double BossHpBar::LayersOf(int64_t hp) {
    // For example, 1000 life in 3 layers makes 333 each; 1000 / 333 is 3.003, which the cap turns
    // into 3, a full bar instead of a nearly empty fourth layer.
    return std::min(static_cast<double>(hp) / static_cast<double>(eachBarHp), static_cast<double>(barNum));
}

void BossHpBar::ChangeHp(int64_t hp, float totalTime) {
    this->totalTime = totalTime;
    if (hp == nowHp) return;
    if (totalTime <= 0) {
        tw->Enabled(false);
        return SetStart(hp);
    }
    nowPercent = LayersOf(nowHp);
    targetPercent = LayersOf(hp);
    deltaPercent = static_cast<float>(nowPercent - targetPercent);
    // A whole number belongs to the layer it fills, as in Fraction. From 3.2 to 1.5 the top layer
    // goes from 3 to 1, which takes three steps: 0.2 to 0, 1 to 0 and 1 to 0.5.
    auto topLayer = [](double layers) { return std::max(static_cast<int>(std::ceil(layers)) - 1, 0); };
    totalStep = std::abs(topLayer(nowPercent) - topLayer(targetPercent)) + 1;
    index = 0;
    NextStep();
    nowHp = hp;
    ShowHp();
    // The first step drew the layers from the old nowHp. Later steps redraw them with the new one,
    // but a single step has no successor to do so.
    if (totalStep == 1) ShowLayers();
}

void BossHpBar::NextStep() {
    if (++index > totalStep) return;
    // A step takes a frame at least, so of very many layers only the last ones are shown.
    constexpr int MostSteps = 15;
    // With 100 steps, index goes from 1 straight to 85.
    if (index > 1) index = std::max(index, totalStep - MostSteps);
    float entry = deltaPercent > 0 ? 1 : 0;
    tw->from = index == 1 ? Fraction(nowPercent) : entry;
    tw->to = index == totalStep ? Fraction(targetPercent) : 1 - entry;
    // Each step gets its part of the total time: 0.2 of 1.7 layers takes 0.2 / 1.7 of it. While
    // healing both differences are negative, so the duration stays positive.
    tw->duration = deltaPercent == 0 ? 0 : (tw->from - tw->to) / deltaPercent * totalTime;
    tw->ResetToBeginning();
    tw->SetOnFinished(Bind(this, &BossHpBar::NextStep));
    tw->PlayForward();
    ShowLayers();
}

void BossHpBar::ShowHp() {
    txtBarNum->GetNode()->Active(!ifPercent);
    if (!ifPercent) return txtHp->SetText(OutOf(nowHp, maxHp));
    // Going through floating point keeps the product with 100 from overflowing. The result is cut,
    // not rounded: 999 of 1000 shows 99%.
    auto percent = maxHp > 0 ? static_cast<int64_t>(static_cast<long double>(nowHp) * 100 / maxHp) : 0;
    txtHp->SetText(std::to_string(percent) + "%");
}

void BossHpBar::ShowLayers() {
    txtBarNum->SetText("X" + std::to_string(nowHp / eachBarHp));
    const Color color = ColorOf(nowBarNum, barNum);
    imgBar->Tint(color);
    below->Tint({color.r * 0.5f, color.g * 0.5f, color.b * 0.5f, 1});
    below->GetNode()->Active(nowHp >= eachBarHp);
}
