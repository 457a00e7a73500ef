#pragma once

#include "client/ui/controls/SelectBtn.h"

class HeroVo;
class PiFuVo;
class StaticPiFuVo;

/// The small button that leads to a skin's card.
class TEMPLATE("UI/HeroTuJianPanel/HeroSkinBar") HeroSkinBar : public SelectBtn {
public:
    CHILD Ref<Label> SkinNameLabel;
    CHILD Ref<Image> texIcon;
    CHILD Ref<Node> ObjhadGet;
    int pifuId = 0;
    int data_index = 0;
    Ref<HeroVo> heroVo;
    Ref<StaticPiFuVo> staticVo;
    Ref<PiFuVo> pifuVo;

    /// `HeroSkinPanel` tells the data.
    void Create(Value card);
    void SetIndex(int index);
    void Show();
};
