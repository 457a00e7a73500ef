/*
 * Flies rewards to the place that their type belongs to. Until OnStart runs, Create only queues
 * the flights; afterwards it starts them at once. Fly sends a swarm for four of the types and
 * otherwise a copy of tempTs with an icon in it, whose end comes from TargetOf. The flights share
 * one closing timer, which each new flight starts afresh.
 */
#include "client/ui/rewards/DropItemFlyPanel.h"

#include "client/core/TimeLine.h"
#include "client/core/constants/ResourceType.h"
#include "client/mainhub/MainDownAnimController.h"
#include "client/mainhub/MainDownPanel.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/rewards/ZuanShiEffect.h"

void DropItemFlyPanel::SuperAwake() { tempTs->Active(false); }

void DropItemFlyPanel::OnStart() {
    ifStarted = true;
    // The three lists run in parallel: one index is one flight, so Create has to add to all of
    // them.
    for (int i = 0; i < drops->Count(); ++i) Fly(drops->At(i), positions->At(i), offsetLocalPositions->At(i));
}

void DropItemFlyPanel::Create(std::string drop, Vector3 start, Vector3 offset) {
    if (ifStarted) return Fly(drop, start, offset);
    drops->Add(drop);
    positions->Add(start);
    offsetLocalPositions->Add(offset);
}

void DropItemFlyPanel::Fly(const std::string& drop, Vector3 start, Vector3 offset) {
    struct Swarm {
        int type;
        const char* path;
        Ref<Node> target;
    };
    const Swarm swarms[] = {{ResourceType::DROP_YINGBI, "UI/PublicPanel/ItemEft/JinBiEft", tsJinBi},
                            {ResourceType::DROP_RMB, "UI/PublicPanel/ItemEft/ZuanShiEft", tsZuanShi},
                            {ResourceType::DROP_ROLE_EXP, "UI/PublicPanel/ItemEft/EXPEft", tsJingYan},
                            {ResourceType::DROP_XUEJING, "UI/PublicPanel/ItemEft/XueJingEft", tsXueJing}};
    int type = Reward::Parse(drop).value_or(Reward()).type;
    // Without the removal, the timer of an earlier flight would close the panel while a later one
    // is still on its way.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &DropItemFlyPanel::DestroyPanel));
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &DropItemFlyPanel::DestroyPanel), 2, {}, GetNode());

    for (const Swarm& swarm : swarms) {
        if (swarm.type != type) continue;
        // The swarm hangs in tsEft, so both ends are converted to the space of that node.
        if (Ref<Node> effect = Make(swarm.path, tsEft))
            effect->Get<ZuanShiEffect>()->Create(tsEft->ToLocal(start), tsEft->ToLocal(swarm.target->WorldPosition()),
                                                 nullptr);
        return;
    }
    // The offset moves the holder, and the icon takes it back. With (50, -50) the icon sits at
    // (-100, 100) in the holder, so it starts at start + (-50, 50), the same as with no offset.
    Ref<Node> holder = Node::Copy(tempTs, GetNode(), GetNode()->ToLocal(start) + offset, {1, 1, 1});
    holder->Active(true);
    if (Ref<DropItem> icon = Make<DropItem>("UI/PublicPanel/DropItem1", holder)) {
        // It leaves from where it stood and ends in the middle of what takes it.
        icon->GetNode()->Position(Vector3(-50, 50) - offset);
        icon->Create(drop);
        icon->IgnoreTouches();
    }
    TweenPosition::Begin(holder, 0.6f, TargetOf(type) + offset);
    // Fading takes 0.7 against 0.6 for the move, so the icon arrives before it is quite gone. Its
    // end destroys the holder together with the icon.
    Ref<TweenAlpha> fading = TweenAlpha::Begin(holder, 0.7f, 0);
    fading->SetOnFinished(Bind(holder, &Node::Destroy));
}

Vector3 DropItemFlyPanel::TargetOf(int type) {
    if (type == ResourceType::DROP_COMMONITEM || !MainDownPanel::instance)
        return GetNode()->ToLocal(tsItem->WorldPosition());
    // Types without a button of their own go to button 0.
    int button = 0;
    if (type == ResourceType::DROP_EQUIP || type == ResourceType::DROP_TIANFU) button = 1;
    else if (type == ResourceType::DROP_HERO) button = 3;
    else if (type == ResourceType::DROP_HUNLI) button = 4;
    return MainDownPanel::instance->anims->At(button)->GetIconLocalPos(GetNode());
}

void DropItemFlyPanel::DestroyPanel(Value) { Panels().Destroy(intPanelId); }

void DropItemFlyPanel::Remove() {
    // A panel that is closed early must not leave a timer behind that calls it later.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &DropItemFlyPanel::DestroyPanel));
}
