/*
 * Fills a list row from a player record. Create takes the record and calls the virtual Show, which
 * a derived row extends with its own parts and which can be called again to redraw the same
 * record. Rows are reused, so Show must also clear what an earlier player left behind.
 */
#include "client/social/friends/BaseFriendBar.h"

#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/HeroStarComponent.h"
#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/prelude.h"
#include "client/social/PlayerLook.h"
#include "client/ui/WidgetTool.h"

void BaseFriendBar::Create(Value player) {
    EndlessScrollerBar::Create(player);
    mydata = player.As<FriendVo>();
    Show({});
    // Cleared here and not in Show, so a redraw keeps a city text that was set after Create.
    txtCity->SetText("");
}

void BaseFriendBar::Show(Value) {
    if (!mydata) {
        // The row may have shown somebody else before.
        txtName->SetText("");
        txtLevel->SetText("");
        icon->SetPicture(nullptr);
        return heroStar->Create(0);
    }
    txtName->SetText(Literal(mydata->name + (mydata->groupName.empty() ? "" : "<" + mydata->groupName + ">")));
    txtLevel->SetText(HeroLook::LevelText(mydata->level));
    PlayerLook::ShowHead(icon, mydata->templateId);
    WidgetTool::Light(icon, mydata->online);
    heroStar->Create(mydata->zhuanshen);
}

Ref<FriendVo> BaseFriendBar::GetFriendVo() { return mydata; }

// The level starts where the printed name ends, so the name must be set first. The badge goes
// behind the level's width plus half its own: widths 40 and 30 give 55. The sum is in the level's
// parent space and passes through world space, so the badge may have another parent. Without a
// texture the half width is 0.
void BaseFriendBar::SortPos() {
    Ref<Node> level = txtLevel->GetNode();
    level->Position({txtName->GetNode()->Position().x + txtName->PrintedSize().x, level->Position().y});
    int badge = heroStar->tex ? heroStar->tex->Width() : 0;
    Vector3 behind = level->Position() + Vector3(static_cast<float>(txtLevel->Width() + badge / 2), 0);
    heroStar->GetNode()->WorldPosition(level->Parent()->ToWorld(behind));
}

bool BaseFriendBar::HasRoomForFriend() {
    bool room = Data().friendModel->friends->Count() < Data().friendModel->maxFriend;
    if (!room) Tip(Tr("diwupi0036"));
    return room;
}
