#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class StaticTitleVo;

/// One title of the plane war. Its data is a list of the title and the callback that previews it.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanChengHaoPanel/WeiMianZhanChengHaoBar") WeiMianZhanChengHaoBar
    : public EndlessScrollerBar {
public:
    CHILD Ref<Node> btnShengJiYuLan;
    CHILD Ref<Node> btnWeiHuoDe;  // only a mark: not owned
    CHILD Ref<Node> btnPeiDai;
    CHILD Ref<Node> btnXieXia;
    CHILD Ref<Image> texChengHao;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Sprite> spriteChengHaoLevelBg;
    CHILD Ref<Sprite> spriteDuiHuaKuang;
    CHILD Ref<Label> txtDesc;
    // How it looks beside the player's name.
    CHILD Ref<Image> texChengHao1;
    CHILD Ref<Label> txtLevel1;
    CHILD Ref<Sprite> spriteChengHaoLevelBg1;
    CHILD Ref<Label> txtName;
    Ref<StaticTitleVo> staticTitleVo;
    CallBackFunctionWithObject cb;

    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;

private:
    void ShowSample();
};

/// The titles of the plane war, to wear one and to see its next level.
class PANEL(WeiMianZhanChengHaoPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanChengHaoPanel/WeiMianZhanChengHaoPanel") WeiMianZhanChengHaoPanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scrollView;
    CHILD Ref<Node> groupYuLan;  // the preview: a title as it is, and at its next level
    CHILD Ref<Image> texChengHao;
    CHILD Ref<Sprite> imgLevelBg;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Image> texChengHao1;
    CHILD Ref<Sprite> imgLevelBg1;
    CHILD Ref<Label> txtLevel1;

    void ShowView(Value);
    /// The title won last comes first, those that are not owned follow by their ids.
    static int SortTitle(Ref<StaticTitleVo> s1, Ref<StaticTitleVo> s2);
    void CallBackYuLan(Value title);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
