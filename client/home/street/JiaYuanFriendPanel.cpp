/*
 * Lists the friends whose data is known and asks for a home by its owner's name. Each row gets its
 * friend together with a callback to SendVisitPkt, so a click in a row ends in the same request as
 * a random pick or a typed name. OnStart fills the list through ShowView, while the random pick
 * reads the friends again at the click.
 */
#include "client/home/street/JiaYuanFriendPanel.h"

#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/HeroStarComponent.h"
#include "client/home/Home.h"
#include "client/home/street/HomeVisit.h"
#include "client/home/street/JiaYuanStreetPanel.h"
#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "client/ui/lists/GridRows.h"
#include "engine/ui/InputField.h"

namespace {
// Skips ids for which GetRoleById gives nothing, so callers can use the entries without a null
// check.
RefList<FriendVo> Friends() {
    RefList<FriendVo> known = NewList();
    for (const std::string& id : *Data().friendModel->friends)
        if (Ref<FriendVo> one = Data().friendModel->GetRoleById(id)) known->Add(one);
    return known;
}
}

void JiaYuanFriendBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &JiaYuanFriendBar::BtnClick), btnBaiFang);
}

void JiaYuanFriendBar::Create(Value data) {
    // The order is that of Pack in ShowView: the friend first, then the callback.
    friendVo = GridRows::At(data, 0).As<FriendVo>();
    cb = GridRows::At(data, 1).Convert<Callback<void(std::string)>>();
    Home::ShowHead(imgHead, friendVo->templateId);
    txtName->SetText(Literal(friendVo->name));
    txtLevel->SetText(HeroLook::LevelText(friendVo->level));
    heroStar->Create(friendVo->zhuanshen);
}

void JiaYuanFriendBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked == btnBaiFang && cb) cb(friendVo->name);
}

void JiaYuanFriendPanel::OnStart() {
    OnClick(Bind(this, &JiaYuanFriendPanel::BtnClick), btnVisit, btnBlock, btnSearch);
    ShowView();
}

void JiaYuanFriendPanel::ShowView() {
    RefList<FriendVo> friends = Friends();
    Callback<void(std::string)> visit = Bind(this, &JiaYuanFriendPanel::SendVisitPkt);
    // ShowView can be called again, so earlier rows are removed before the friends are added.
    scroller->Remove();
    for (const Ref<FriendVo>& one : *friends)
        scroller->AddChild("UI/JiaYuanPanel/JiaYuanFriendPanel/JiaYuanFriendBar", Pack(one, visit));
    scroller->Init();
    objEmpty->Active(friends->IsEmpty());
}

void JiaYuanFriendPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnVisit) return VisitAnyFriend();
    if (clicked == btnSearch) return VisitTypedName();
    // Of the three buttons registered in OnStart, btnBlock is the one left here: it leads back to
    // the street.
    Panels().Create(PANEL_ID::JiaYuanStreetPanel);
    Panels().Destroy(panelId);
}

void JiaYuanFriendPanel::VisitAnyFriend() {
    RefList<FriendVo> friends = Friends();
    // The count is an exclusive upper bound: three friends give index 0, 1 or 2. With no friends
    // nothing is sent.
    if (!friends->IsEmpty()) SendVisitPkt(friends->At(Random::Int(0, friends->Count()))->name);
}

void JiaYuanFriendPanel::VisitTypedName() {
    std::string name = inputName->GetValue();
    // An empty name and the player's own are dropped without a message.
    if (!name.empty() && name != Data().roleVo->roleName) SendVisitPkt(name);
}

void JiaYuanFriendPanel::SendVisitPkt(std::string name) { HomeVisit::Ask(GetNode(), name); }
