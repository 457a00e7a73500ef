#pragma once

#include "engine/prelude.h"

class EquipVo;
class PackageVo;

/// A place in the bag: a piece of equipment, a stack of items, or nothing.
class PackageCell : public Component {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Node> laxiangKuang;  // marks the items of the figure hall
    CHILD_OR_NONE Ref<Sprite> equipBg;
    Ref<EquipVo> equipVo;
    Ref<PackageVo> packageVo;

    void OnCreate() override;
    void Create(Ref<EquipVo> piece, Ref<PackageVo> stack);
    void Show();
    void BtnClick(Ref<Node> clicked);

private:
    void ShowStack();
    void ShowPiece();
    /// No frame for an empty name.
    void ShowThing(Ref<Picture> picture, std::string name, std::string frame);
    void ShowNothing();
};
