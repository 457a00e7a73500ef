/*
 * Lists the decorations of the chosen theme that the player owns, three to a bar, and sends the
 * row of a tapped one out as an event. `Init` starts the listeners and slides the drawer in, while
 * `Hide` slides it out and drops them, so the list follows the server just between the two.
 * `Finish` runs the caller's callback first, then hides, and switches the node off when the slide
 * has ended.
 */
#include "client/home/decoration/JiaYuanZhuangBanMenu.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/OutOf.h"
#include "client/home/decoration/DecorationList.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"

namespace {
const Vector3 offScreen{0, -588, 0}, folded{0, -490, 0};
}

void JiaYuanItemCell::OnStart() { OnClick(Bind(this, &JiaYuanItemCell::BtnClick), GetNode()); }

void JiaYuanItemCell::Create(Ref<StaticJiaYuanZhuangBanVo> row) {
    staticZhuangBanVo = row;
    GetNode()->Active(static_cast<bool>(row));
    if (!row) return;
    DecorationList::ShowIcon(icon, row);
    DecorationList::ShowFootprint(txtBlock, imgBlock, row);
    txtName->SetText(row->desc);
    usedNum = Data().jiaYuanModel->GetUsedJiaJusById(row->id)->Count();
    allNum = Data().jiaYuanModel->GetJiaJusById(row->id)->Count();
    // With 5 owned and 2 of them placed this shows 3 of 5.
    txtNum->SetText(OutOf(allNum - usedNum, allNum));
}

void JiaYuanItemCell::BtnClick(Ref<Node>) {
    // Free copies are not checked here; the stage that hears the event refuses when none is left.
    Events().CallEvent(GameEventTypeDefine::JiaYuanZhuangBanUp, staticZhuangBanVo);
}

void JiaYuanItemBar::Create(Value data) {
    int place = 0;
    for (const Ref<JiaYuanItemCell>& cell : {cell0, cell1, cell2}) cell->Create(DecorationList::At(data, place++));
}

void JiaYuanZhuangBanMenu::OnCreate() {
    selectGroup->callBack = Bind(this, &JiaYuanZhuangBanMenu::ChangeSelect);
    selectGroup->SetIndex(1);
    OnClick(Bind(this, &JiaYuanZhuangBanMenu::BtnClick), btnBack, btnShow, btnHide);
}

void JiaYuanZhuangBanMenu::OnDestroy() { Hide(); }

void JiaYuanZhuangBanMenu::Init(Callback<void()> cb) {
    this->cb = cb;
    listening.Add(GameEventTypeDefine::DragDrop, Bind(this, &JiaYuanZhuangBanMenu::OnDragDrop));
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanZhuangBanMenu::ShowView));
    GetNode()->Active(true);
    // `Hide` drops the `DragDrop` listener, so the end of a drag may have been missed since the
    // last opening.
    OnDragDrop(false);
    Slide(true, offScreen);
    ShowView({});
}

void JiaYuanZhuangBanMenu::Hide() {
    ts->PlayReverse();
    tsBtn->PlayReverse();
    Events().CallEvent(GameEventTypeDefine::JiaYuanZhuangBanClick, Value());
    listening.RemoveAll();
}

void JiaYuanZhuangBanMenu::ShowView(Value) {
    Ref<JiaYuanModel> home = Data().jiaYuanModel;
    RefList<StaticJiaYuanZhuangBanVo> owned = NewList();
    // A row is listed once, however many copies there are, and being in either collection is
    // enough.
    for (const Ref<StaticJiaYuanZhuangBanVo>& row :
         *Tables().staticJiaYuanZhuangBanPool->GetStaticDataVoByTheme(selectGroup->nowSelect))
        if (home->jiajus->Contains(row->id) || home->useJiaJus->Contains(row->id)) owned->Add(row);
    DecorationList::Fill(scroller, "UI/JiaYuanPanel/JiaYuanZhuangBan/JiaYuanItemBar", owned, ifScroll);
    objEmpty->Active(owned->IsEmpty());
}

void JiaYuanZhuangBanMenu::ChangeSelect(int) {
    // Set for this one call, so that a refresh after a server message passes false to the list.
    ifScroll = true;
    ShowView({});
    ifScroll = false;
}

void JiaYuanZhuangBanMenu::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBack) Finish();
    else Slide(clicked == btnShow, folded);
}

void JiaYuanZhuangBanMenu::Slide(bool open, Vector3 buttonsAway) {
    btnHide->Active(open);
    btnShow->Active(!open);
    ts->from = offScreen;
    tsBtn->from = buttonsAway;
    // Clears what `Finish` may have left here; otherwise the next slide to end would switch the
    // drawer off.
    ts->SetOnFinished(nullptr);
    ts->Play(open);
    tsBtn->Play(open);
}

void JiaYuanZhuangBanMenu::Finish() {
    if (cb) cb();
    // Must be set before `Hide` starts the slide.
    ts->SetOnFinished(Bind(this, &JiaYuanZhuangBanMenu::OnSlidAway));
    ts->from = tsBtn->from = offScreen;
    Hide();
}

void JiaYuanZhuangBanMenu::OnSlidAway() { GetNode()->Active(false); }

void JiaYuanZhuangBanMenu::OnDragDrop(Value dragging) { DecorationList::Hold(scroller, dragging); }
