/*
 * Spells a value with one sprite per digit, copying the first sprite when there are too few and
 * hiding those left over. CriEft spells the same value a second time on its other layer.
 */
#include "client/battle/replay/FlyingNumbers.h"

#include "client/prelude.h"

namespace {
constexpr float DigitWidth = 30;
}

void FlyingNumber::Create(int64_t value) {
    std::string digits = std::to_string(value);
    Spell(nums, digits, 1);
    // Shifts left by half a width per digit; three digits give x = -45.
    ts->Position({-DigitWidth / 2 * static_cast<float>(digits.size()), 0, 0});
}

void FlyingNumber::Spell(RefList<Sprite> sprites, std::string digits, int times) {
    Ref<Node> first = sprites->First()->GetNode();
    while (sprites->Count() < std::ssize(digits)) {
        Vector3 place = first->Position() + Vector3{DigitWidth * static_cast<float>(sprites->Count()), 0, 0};
        sprites->Add(Node::Copy(first, ts, place, first->Scale())->Get<Sprite>());
    }
    for (int i = 0; i < sprites->Count(); ++i) {
        sprites->At(i)->GetNode()->Active(i < std::ssize(digits));
        if (i >= std::ssize(digits)) continue;
        // With `times` 2, the digit 7 asks for the name ending in "77".
        sprites->At(i)->SpriteName(spName + std::string(times, digits[i]));
        sprites->At(i)->MakePixelPerfect();
    }
}

void CriEft::Create(int64_t value) {
    FlyingNumber::Create(value);
    Spell(nums1, std::to_string(value), 2);
}
