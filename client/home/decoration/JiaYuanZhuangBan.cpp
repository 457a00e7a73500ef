/*
 * Shows the decorations in use, one slot per part, and lets the player preview, select and take
 * them down. `JiaYuanZhuangBan` fills the slots from `useJiaJus` of its home, again after each
 * answer from the server. A click in a slot goes up through `cb` to `Select`, which tells all
 * slots, so buttons open in one close in the others. `JiaYuanZhuangBanGroup` handles the opening
 * tween and the back button around this.
 */
#include "client/home/decoration/JiaYuanZhuangBan.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/model/JiaYuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

void JiaYuanZhuangBanPos::OnCreate() {
    icon->GetNode()->Active(false);
    OnClick(Bind(this, &JiaYuanZhuangBanPos::BtnClick), btnXieXia, GetNode());
    // Not every slot has these buttons, hence the tests for them further down.
    if (groupBtns) groupBtns->Active(false);
    for (const Ref<Widget>& widget : *widgets) startDepth->Add(widget->Depth());
}

void JiaYuanZhuangBanPos::Create(Ref<StaticJiaYuanZhuangBanVo> row, Callback<void(int)> cb) {
    staticZhuangBanVo = row;
    this->cb = cb;
    Show();
}

void JiaYuanZhuangBanPos::Show() {
    ShowIcon(staticZhuangBanVo);
    if (!staticZhuangBanVo) return;
    // Starts from the depths recorded in `OnCreate`, so showing a slot again does not add the
    // layer twice.
    for (int i = 0; i < startDepth->Count(); ++i) widgets->At(i)->Depth(startDepth->At(i) + staticZhuangBanVo->layer);
}

void JiaYuanZhuangBanPos::ShowIcon(Ref<StaticJiaYuanZhuangBanVo> row) {
    icon->GetNode()->Active(static_cast<bool>(row));
    if (row) Home::ShowPicture(icon, row->icon);
}

void JiaYuanZhuangBanPos::Preview(bool preview, Ref<StaticJiaYuanZhuangBanVo> row) {
    // The end of a preview is sent to all slots. Those that showed none leave here and are not
    // redrawn.
    if (std::exchange(ifPreview, preview) == preview) return;
    if (preview) ShowIcon(row);
    else Show();
}

void JiaYuanZhuangBanPos::Select(int id) {
    if (groupBtns) groupBtns->Active(staticZhuangBanVo && staticZhuangBanVo->id == id);
}

void JiaYuanZhuangBanPos::BtnClick(Ref<Node> clicked) {
    // An empty slot reports -1. No slot with a decoration should match that, so a click on it
    // closes all buttons.
    int id = staticZhuangBanVo ? staticZhuangBanVo->id : -1;
    if (clicked == btnXieXia) Confirm(Tr("dishiwupi0047"), Bind(this, &JiaYuanZhuangBanPos::TakeDown), id);
    else if (groupBtns && groupBtns->Active()) groupBtns->Active(false);
    else if (cb) cb(id);
}

void JiaYuanZhuangBanPos::TakeDown(Value id) { HomeRequest::Send(HomeRequest::TAKE_PIECE, 0, 0, id.Get<int>()); }

void JiaYuanZhuangBan::OnStart() {
    listening.Add(GameEventTypeDefine::JiaYuanPreview, Bind(this, &JiaYuanZhuangBan::Preview));
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanZhuangBan::Show));
}

void JiaYuanZhuangBan::Create(Ref<JiaYuanModel> home) {
    nowModel = home;
    Show({});
}

void JiaYuanZhuangBan::Show(Value) {
    // The listeners are added in `OnStart`, so an answer can arrive before `Create` has set a
    // home.
    if (!nowModel) return;
    Callback<void(int)> select = Bind(this, &JiaYuanZhuangBan::Select);
    // Empties every slot first; otherwise a piece that was taken down would stay on show. Ids
    // without a table row or a matching slot are then passed over.
    for (const Ref<JiaYuanZhuangBanPos>& slot : *poses) slot->Create(nullptr, select);
    for (int id : *nowModel->useJiaJus) {
        Ref<StaticJiaYuanZhuangBanVo> row = Tables().staticJiaYuanZhuangBanPool->GetStaticDataVo(id);
        if (!row) continue;
        if (auto slot = poses->Find([&](const Ref<JiaYuanZhuangBanPos>& place) { return place->pos == row->part; }))
            slot->Create(row, select);
    }
}

void JiaYuanZhuangBan::Preview(Value row) {
    Ref<StaticJiaYuanZhuangBanVo> shown = row.As<StaticJiaYuanZhuangBanVo>();
    // No row means that the preview is over, and that goes to every slot. A row reaches only the
    // slots of its own part.
    for (const Ref<JiaYuanZhuangBanPos>& slot : *poses)
        if (!shown || slot->pos == shown->part) slot->Preview(static_cast<bool>(shown), shown);
}

void JiaYuanZhuangBan::Select(int id) {
    for (const Ref<JiaYuanZhuangBanPos>& slot : *poses) slot->Select(id);
}

void JiaYuanZhuangBanGroup::OnStart() { OnClick(Bind(this, &JiaYuanZhuangBanGroup::BtnClick), btnBack, btnZhuangBan); }

void JiaYuanZhuangBanGroup::Init() {
    // Rewound first, so the opening plays from its start each time.
    ts->ResetToBeginning();
    ts->PlayForward();
    ifOpen = true;
}

void JiaYuanZhuangBanGroup::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBack) GetNode()->Active(false);
    else ts->Play(!ifOpen);
}
