#pragma once

#include "client/hero/materials/HoldToRepeat.h"

class PackageVo;

/// A slot for one kind of the chosen EXP items. Holding it gives units back to the bag.
class TEMPLATE("UI/HeroPanel/shengjiPanel/ShengJiSelectItem") ShengJiSelectItem : public HoldToRepeat {
public:
    Ref<PackageVo> packageVo;  // an entry of the chosen items
    CHILD Ref<Image> icon;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Node> bg;
    bool showEft = false;

    void CreateItem(Ref<PackageVo> entry, bool showEft);
    void Show();
    /// For scripts: the items were fed.
    void ShowEft();
    void Press(Ref<Node> pressed, bool down) override;
    void OnTimeFunc(Value) override;
};
