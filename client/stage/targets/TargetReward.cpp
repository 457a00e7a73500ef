/*
 * Splits a reward string at "|" and chooses one of two looks: more than two fields fill the drop
 * icon, anything else shows a speed factor. Create feeds the component's own nodes through the
 * static ShowReward, which other components can call with theirs.
 */
#include "client/stage/targets/TargetReward.h"

#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/rewards/RewardText.h"

void TargetReward::ShowReward(std::string reward, Ref<DropItem> icon, Ref<Node> speedLook, Ref<Label> speed,
                              Ref<Label> description) {
    std::vector<std::string> fields = Text::Split(reward, "|");
    bool thing = fields.size() > 2;
    icon->GetNode()->Active(thing);
    speedLook->Active(!thing);
    if (thing) {
        icon->Create(RewardText::First(reward), false);
        std::optional<Reward> entry = Reward::Parse(icon->drop);
        return description->SetText(entry ? entry->Name() : "");
    }
    // With exactly two fields the second is the factor, so "a|b" shows "b"; a lone field leaves it
    // empty.
    std::string factor = fields.size() == 2 ? fields[1] : "";
    speed->SetText(factor);
    description->SetText(Tr("dishisipi0013", factor));
}

void TargetReward::OnStart() { OnClick(Bind(this, &TargetReward::BtnClick), GetNode()); }

void TargetReward::Create(int level, std::string reward) {
    ShowReward(reward, dropItem, addSpeed, txtSpeed, dropItem->txtName);
    txtLevel->SetText(StageRules::StageLabel(level));
}

void TargetReward::BtnClick(Ref<Node>) { Panels().Create(PANEL_ID::TargetRewardPanel); }
