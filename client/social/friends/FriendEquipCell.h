#pragma once

#include "engine/prelude.h"

class EquipVo;
class StaticEquipVo;

/// A place for equipment on a hero of the comparison, filled or empty.
class TEMPLATE("UI/FriendPanel/FriendInfoPanel/FriendEquipCell") FriendEquipCell : public Component {
public:
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Label> txtName;  // always empty
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtZhuangDeng;
    CHILD Ref<Image> imgZhuanSheng;
    CHILD Ref<Sprite> bg;
    CHILD Ref<Sprite> imgWare;  // what belongs here
    CHILD Ref<Node> imgSuo;
    int pos = 0;  // 1 to 8
    Ref<EquipVo> equipVo;
    Ref<StaticEquipVo> staticEquipVo;

    void Create(Ref<EquipVo> piece);
    void SetPos(int p);
    void Show();
};
