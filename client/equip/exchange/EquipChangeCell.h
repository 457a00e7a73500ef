#pragma once

#include "client/ui/lists/TapOrHoldCell.h"

class EquipVo;

/// A piece in the selector. A tap picks it, a hold shows its card.
class EquipChangeCell : public TapOrHoldCell {
public:
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtRare;   // its grade
    CHILD Ref<Label> txtLevel;  // how far it is strengthened
    CHILD Ref<Sprite> bg;
    CHILD Ref<Image> imgZhuanSheng;

    Callback<void(Value)> func;
    Ref<EquipVo> equipVo;

    void Create(Ref<EquipVo> piece, Callback<void(Value)> func, Ref<EndlessScrollView> scroller);
    void Show();
    void Press(Ref<Node> node, bool down);
    /// Shortly after the press. Gets the piece that was pressed.
    void OnPressed(Value piece);

    void OnCreate() override;
};
