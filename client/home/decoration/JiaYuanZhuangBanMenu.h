#pragma once

#include "client/core/ListeningComponent.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class SelectGroup;
class StaticJiaYuanZhuangBanVo;

/// A decoration that the player owns. A tap takes one out.
class JiaYuanItemCell : public Component {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtBlock;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Sprite> imgBlock;
    Ref<StaticJiaYuanZhuangBanVo> staticZhuangBanVo;
    int usedNum = 0;
    int allNum = 0;  // the placed ones too

    void OnStart() override;
    /// Hidden for none.
    void Create(Ref<StaticJiaYuanZhuangBanVo> row);
    void BtnClick(Ref<Node> clicked);
};

class TEMPLATE("UI/JiaYuanPanel/JiaYuanZhuangBan/JiaYuanItemBar") JiaYuanItemBar : public EndlessScrollerBar {
public:
    CHILD Ref<JiaYuanItemCell> cell0;
    CHILD Ref<JiaYuanItemCell> cell1;
    CHILD Ref<JiaYuanItemCell> cell2;

    void Create(Value data) override;
};

/// The drawer with the player's decorations, by theme. It is hidden until `Init`.
class JiaYuanZhuangBanMenu : public ListeningComponent {
public:
    CHILD Ref<Node> btnHide;
    CHILD Ref<Node> btnShow;
    CHILD Ref<Node> btnBack;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<TweenPosition> ts;     // of the list
    CHILD Ref<TweenPosition> tsBtn;  // of the buttons above it
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> objEmpty;
    bool ifScroll = false;  // the list starts from its top
    Callback<void()> cb;

    void OnCreate() override;
    void OnDestroy() override;
    /// `cb` runs when the player has finished.
    void Init(Callback<void()> cb);
    /// As its back button does.
    void Finish();
    void Hide();
    void ShowView(Value message);
    void ChangeSelect(int theme);
    void BtnClick(Ref<Node> clicked);

private:
    void Slide(bool open, Vector3 buttonsAway);
    void OnSlidAway();
    void OnDragDrop(Value dragging);
};
