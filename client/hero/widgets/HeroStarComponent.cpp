/*
 * Shows a count as a picture with an effect hung below it, and keeps the effect of a low count
 * going by replaying it. Create empties the node and builds both afresh. Replay swaps only the
 * effect and books the next round, so one booking leads to the next until Create cancels it.
 */
#include "client/hero/widgets/HeroStarComponent.h"

#include "client/core/TimeLine.h"
#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/effects/SelfRenderQueueSorter.h"

namespace {
/// The effects of higher counts loop by themselves.
constexpr int LastReplayedCount = 2;
constexpr float ReplaySeconds = 5;
}

void HeroStarComponent::Create(int count) {
    // Must precede the early return: a replay still booked for the former count would otherwise
    // reach a picture that has just been cleared away.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &HeroStarComponent::Replay));
    GetNode()->Scale({1, 1, 1});
    Tools::ClearTransFormChild(GetNode());
    if (count < 1) return;

    bool large = StandsOnHeroPanel();
    std::string number = std::to_string(count);
    tex = Make<Image>("UI/HeroPanel/ZhuanShengIcon", GetNode());
    // A count of 2 takes 2ZD for picture and effect on the hero panel; elsewhere the picture is 2Z
    // and the effect 2ZX.
    tex->SetPicture(ResourceManager::instance->GetPicRes("ZhuanSheng/" + number + (large ? "ZD" : "Z")));
    tex->MakePixelPerfect();
    tex->Depth(depth);

    std::string effect = "Effects/zhuansheng/" + number + (large ? "ZD" : "ZX");
    PlayEffect(effect);
    if (count <= LastReplayedCount) ReplayLater(effect);
}

bool HeroStarComponent::StandsOnHeroPanel() {
    Ref<Node> parent = GetNode()->Parent();
    Ref<BasePanel> panel = parent ? parent->Get<BasePanel>() : nullptr;
    return panel && panel->panelId == PANEL_ID::HeroPanel;
}

void HeroStarComponent::PlayEffect(std::string path) {
    Ref<Node> effect = Make(path, tex->GetNode());
    eft = effect ? effect->GetFirstBelow<Sprite>() : nullptr;
    if (!effect) return;
    if (eft) eft->Depth(depth + 1);
    if (Ref<SelfRenderQueueSorter> sorter = effect->Get<SelfRenderQueueSorter>()) sorter->Depth(depth + 1);
}

void HeroStarComponent::ReplayLater(std::string path) {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &HeroStarComponent::Replay), ReplaySeconds, path, GetNode());
}

void HeroStarComponent::Replay(Value effectPath) {
    Tools::ClearTransFormChild(tex->GetNode());
    PlayEffect(effectPath.Get<std::string>());
    ReplayLater(effectPath.Get<std::string>());
}
