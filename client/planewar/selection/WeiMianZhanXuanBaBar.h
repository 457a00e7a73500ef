#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class TweenController;
class WeiMianZhanRoleVo;

/// The card of one opponent of the selection, with the leaders of his three teams on their stage. Its `index` is his
/// place in `roles`.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanXuanBaPanel/WeiMianZhanXuanBaBar") WeiMianZhanXuanBaBar
    : public EndlessScrollerBar {
public:
    CHILD Ref<Node> btnZuiJia;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtZhenYingJiFen;
    CHILD Ref<Label> txtZhenYing;
    CHILD Ref<Label> txtSelfJiFen;
    CHILD Ref<Node> heroTrans1;
    CHILD Ref<Node> heroTrans2;
    CHILD Ref<Node> heroTrans3;
    CHILD Ref<Sprite> imgLevel;
    CHILD Ref<Image> texHead;
    CHILD Ref<TweenController> tc;  // plays when the card comes into focus
    Ref<WeiMianZhanRoleVo> roleVo;
    CHILD Ref<Node> eftTrans;
    CHILD Ref<Node> eftTrans1;

    void Create(Value data) override;
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;
    void ShowLight();
    void PlayAnim();
    void FinishAnim();
    void ResetAnim();

    void OnStart() override;
};
