#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class LaXiangItemVo;

/// One figure item that can be fed; a tap picks it or puts it back.
class TEMPLATE("UI/LaXiangGuanPanel/LaXiangPerfect/LaXiangPerfectCell") LaXiangPerfectCell : public Component {
public:
    Ref<Widget> widget;  // when set, the icon is drawn by its depth further in front
    CHILD Ref<Node> objShow;
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> sp_color;
    CHILD Ref<Sprite> spriteBg;
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> selectImg;
    Ref<LaXiangItemVo> itemVo;
    Callback<void()> cb_Function;  // previews the pick

    void Create(Ref<LaXiangItemVo> item, Callback<void()> preview);
    void Show();
    void BtnClick(Ref<Node>);

    void OnStart() override;
    void OnDestroy() override;
};

/// Five items; the preview's callback follows them in its data.
class TEMPLATE("UI/LaXiangGuanPanel/LaXiangPerfect/LaXiangPerfectBar") LaXiangPerfectBar : public EndlessScrollerBar {
public:
    static constexpr int Columns = 5;

    CHILD Ref<LaXiangPerfectCell> items0;
    CHILD Ref<LaXiangPerfectCell> items1;
    CHILD Ref<LaXiangPerfectCell> items2;
    CHILD Ref<LaXiangPerfectCell> items3;
    CHILD Ref<LaXiangPerfectCell> items4;

    void Create(Value row) override;
};
