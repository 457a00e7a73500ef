#pragma once

#include "engine/prelude.h"

class EndlessScrollView;
class EquipVo;

/// A piece in the selector. A tap picks it, a hold shows its card.
class EquipChangeCell : public Component {
public:
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtRare;   // its grade
    CHILD Ref<Label> txtLevel;  // how far it is strengthened
    CHILD Ref<Sprite> bg;
    CHILD Ref<Image> imgZhuanSheng;

    Callback<void(Value)> func;
    Ref<EquipVo> equipVo;
    bool pressing = false;
    float lastY = 0;  // the list's offset when the press began
    Ref<EndlessScrollView> scroller;

    void Create(Ref<EquipVo> piece, Callback<void(Value)> func, Ref<EndlessScrollView> scroller);
    void Show();
    void Press(Ref<Node> node, bool down);
    /// Tells a tap from a hold, shortly after the press. It gets the piece that was pressed.
    void OnPressed(Value piece);

    void OnCreate() override;
};
