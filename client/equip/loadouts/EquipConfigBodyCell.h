#pragma once

#include "engine/prelude.h"

class EquipSaveVo;
class EquipVo;
class StaticEquipVo;

/// One of the eight slots of a loadout, in the list and in the editor.
class EquipConfigBodyCell : public Component {
public:
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Sprite> txtWare;  // the sign of the empty slot
    CHILD Ref<Label> txtName;
    CHILD_OR_NONE Ref<Sprite> bg;
    CHILD_OR_NONE Ref<Node> di;  // behind an empty slot
    int pos = 0;
    CHILD Ref<Node> suo;
    Ref<StaticEquipVo> staticEquipVo;
    Ref<EquipSaveVo> saveVo;
    Ref<EquipVo> equipVo;
    CHILD Ref<Label> txtZhuangDeng;
    CHILD Ref<Image> imgZhuanSheng;
    bool IfXie = false;         // framed like a hero's slot
    bool showQiangHua = false;  // its popup may take the piece off
    std::string colorStr;       // how the names of those frames begin

    /// Draws a page into its eight cells, which stand in the order of their slots.
    static void ShowPage(RefList<EquipConfigBodyCell> cells, Ref<EquipSaveVo> page, bool editable);

    void SetPos(int position);
    /// The piece may be none.
    void Create(Ref<EquipVo> piece, Ref<EquipSaveVo> page, bool showQiangHua);
    void Show();
    void Lock(bool locked);
    void ClickBtn(Ref<Node> clicked);

    void OnCreate() override;

private:
    void ShowFrame();
};
