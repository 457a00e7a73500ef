#pragma once

#include "engine/prelude.h"

class JiaJuVo;
class JiaYuanDepthTool;
class TouchArea;

/// The button with which the owner clears away what a visitor left. It takes a moment.
class TEMPLATE("UI/JiaYuanPanel/JiaYuanZhuangBan/JiaYuanItemClearObj") JiaYuanItemClearObj : public Component {
public:
    CHILD Ref<Node> btnClear;
    Ref<TouchArea> boxClear;
    CHILD Ref<Label> txtClear;
    CHILD Ref<TweenFill> tf;
    Ref<JiaYuanDepthTool> depthTool;
    Ref<JiaJuVo> jiaJuVo;
    Callback<void()> cb;

    void OnCreate() override;
    /// It is drawn at the depth of the piece; `cb` runs when the clearing is done.
    void Create(Ref<JiaJuVo> record, Callback<void()> cb, Ref<JiaYuanDepthTool> pieceDepth);
    void BtnClick(Ref<Node> clicked);
};
