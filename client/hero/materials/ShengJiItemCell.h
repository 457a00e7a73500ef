#pragma once

#include "client/hero/materials/HoldToRepeat.h"

class PackageVo;

/// A stack of EXP items in the bag. Holding it sets its units aside as material.
class TEMPLATE("UI/HeroPanel/shengjiPanel/ShengJiItemCell") ShengJiItemCell : public HoldToRepeat {
public:
    Ref<PackageVo> packageVo;
    CHILD Ref<Node> container;
    CHILD Ref<Image> icon;
    CHILD Ref<Label> txtNum;
    CHILD_OR_NONE Ref<Sprite> imgBg;
    CHILD Ref<Node> bgSelect;

    void Create(Ref<PackageVo> stack);
    /// Shows what is left of the stack, whichever entry changed.
    void Show(Ref<PackageVo> changedEntry);
    /// After the one-key fill.
    void UpdateYiJian(Value);
    /// Marks a stack of which something is set aside.
    void SelectHero();
    void Press(Ref<Node> pressed, bool down) override;
    void OnTimeFunc(Value) override;
};
