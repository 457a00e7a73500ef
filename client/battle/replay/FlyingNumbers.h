#pragma once

#include "engine/prelude.h"

/// A number of sprites above a fighter. Its template moves, fades and removes it.
class FlyingNumber : public Component {
public:
    RefList<Sprite> nums = NewList();  // the first is copied when more are needed
    CHILD Ref<Node> ts;
    std::string spName;  // of the sprites, without the digit

    virtual void Create(int64_t value);

protected:
    /// A sprite's name has its digit `times` times.
    void Spell(RefList<Sprite> sprites, std::string digits, int times);
};

/// Damage.
class TEMPLATE("Effects/battle/HpCutDown") HpCutDown : public FlyingNumber {};

/// Healing.
class TEMPLATE("Effects/battle/HpUp") HpUp : public FlyingNumber {};

/// Critical damage, in two layers.
class TEMPLATE("Effects/battle/CriEft") CriEft : public FlyingNumber {
public:
    RefList<Sprite> nums1 = NewList();

    void Create(int64_t value) override;
};
