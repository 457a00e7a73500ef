#pragma once

#include "client/ui/lists/TapOrHoldCell.h"

class EquipVo;
class StaticEquipVo;

/// A piece in the smelting list. A tap selects it or lets it go; a hold, or a tap on a locked one, shows its card.
class RongLianEquipSelectCell : public TapOrHoldCell {
public:
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtQiangHua;
    CHILD Ref<Label> txtLevel;  // its grade
    CHILD Ref<Sprite> bg;
    CHILD Ref<Image> imgZhuanSheng;
    CHILD Ref<Node> suo;
    CHILD Ref<Node> selectImg;

    Ref<EquipVo> equipVo;
    Ref<StaticEquipVo> staticEquipVo;
    bool selectbool = false;

    void Create(Ref<EquipVo> vo, Ref<EndlessScrollView> scroller);
    void Show(Value);
    void Press(Ref<Node> node, bool down);
    /// Shortly after the press. Gets the piece that was pressed, which the cell may no longer show.
    void Pressed(Value piece);
    void ClickBtn();
    void ShowEft(Value);

    void OnCreate() override;

private:
    void ShowMark();
    static void Toggle(Ref<EquipVo> piece);
    static void OpenCard(Ref<EquipVo> piece);

    Ref<Node> fire;  // ends with the piece, or a row that is used again would burn its next ones
};
