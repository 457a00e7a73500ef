/*
 * Runs the clearing of one item: a click locks the button, plays the fill, and the end of the fill
 * calls `cb`. `Create` must therefore come before the click.
 */
#include "client/home/decoration/JiaYuanItemClearObj.h"

#include "client/home/decoration/JiaYuanDepthTool.h"
#include "client/model/JiaJuVo.h"
#include "client/prelude.h"
#include "engine/ui/TouchArea.h"

void JiaYuanItemClearObj::OnCreate() {
    boxClear = btnClear->Get<TouchArea>();
    depthTool = GetNode()->GetOrAdd<JiaYuanDepthTool>();
    OnClick(Bind(this, &JiaYuanItemClearObj::BtnClick), btnClear);
    tf->GetNode()->Active(false);
    txtClear->SetText(Tr("dishiwupi0734"));
}

void JiaYuanItemClearObj::Create(Ref<JiaJuVo> record, Callback<void()> cb, Ref<JiaYuanDepthTool> pieceDepth) {
    jiaJuVo = record;
    this->cb = cb;
    depthTool->Create(pieceDepth->x, pieceDepth->y, pieceDepth->xdelta, pieceDepth->ydelta, pieceDepth->layer);
}

void JiaYuanItemClearObj::BtnClick(Ref<Node>) {
    // A second click would start the clearing again while it is still running.
    boxClear->Enabled(false);
    txtClear->SetText(Tr("dishiwupi0733"));
    tf->GetNode()->Active(true);
    // Set before playing, so that the end cannot be missed.
    tf->SetOnFinished(cb);
    tf->PlayForward();
}
