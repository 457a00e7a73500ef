/*
 * Stateless helpers for the maze: they decide which positions a choice opens, look up and show
 * effects, and send simple operations.
 */
#include "client/expedition/map/Expedition.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticYuanZhengBuffPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/prelude.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr int ReviveEffect = 101012;
}

// The clamp gives the outer positions three ways on as well: 1 counts as 2 and reaches 1 to 3, 5
// counts as 4 and reaches 3 to 5.
bool Expedition::Reaches(int chosen, int pos) { return std::abs(pos - std::clamp(chosen, 2, 4)) <= 1; }

bool Expedition::AwaitsRevive() { return static_cast<bool>(Data().yuanzhengModel->GetEft(ReviveEffect)); }

Ref<StaticYuanZhengBuffVo> Expedition::EffectOf(std::string content) {
    // Only the first reward in the content counts, and its id is the key of the effect's row.
    std::optional<Reward> first = Reward::Parse(RewardText::First(content));
    return first ? Tables().staticYuanZhengBuffPool->GetStaticDataVo(first->id) : nullptr;
}

void Expedition::ShowEffect(Ref<StaticYuanZhengBuffVo> effect, Ref<Label> words, Ref<Image> picture) {
    if (!effect) return;
    words->SetText(effect->desc);
    picture->SetPicture(ResourceManager::instance->GetPicRes("yuanzhengBuff/" + effect->icon));
}

void Expedition::Ask(int operate, int param) {
    Ref<YuanZhengPacket> packet = New<YuanZhengPacket>();
    packet->operate = operate;
    packet->param = param;
    GameMain::instance->Send(packet);
}
