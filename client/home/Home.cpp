/*
 * Gathers the small lookups, tests and drawing helpers that the home screens share. They keep no
 * state of their own: each reads the player's data, the tables or the resources anew at the call.
 */
#include "client/home/Home.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/TimeText.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/PackageModel.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/rewards/GetRewardTips.h"

// Every value other than OWN leads to the visited home.
Ref<JiaYuanModel> Home::Of(int whose) { return whose == OWN ? Data().jiaYuanModel : Data().fJiaYuanModel; }

bool Home::IsOwn(Ref<JiaYuanModel> home) { return home && home->roleId == Data().roleVo->roleId; }

bool Home::IsReady(Ref<HuoBanVo> worker) {
    // Both times are in milliseconds. Exactly HALF_DAY after the start a resident is not ready
    // yet; one millisecond later he is.
    return worker->buildType == HOUSE && Data().GetServerTime() - worker->startTime > HALF_DAY;
}

int Home::ItemCount(int itemId) {
    Ref<PackageVo> stack = Data().packageModel->GetItemByTemplateId(itemId);
    // An item without a stack in the bag counts as zero.
    return stack ? stack->num : 0;
}

std::string Home::RewardLine(std::string reward) {
    Ref<List<std::string>> lines = GetRewardTips::GetItemDesc(reward);
    return lines->IsEmpty() ? "" : lines->First();
}

std::string Home::ClockText(int64_t seconds) {
    Ref<MyDateTime> time = New<MyDateTime>(seconds, 0);
    // 3909 seconds are 1 hour, 5 minutes and 9 seconds, shown as "1:05:09".
    return TimeText::Hours(time->SecondOfDay());
}

void Home::ShowPicture(Ref<Image> image, std::string name) {
    image->SetPicture(ResourceManager::instance->GetJiaYuan(name));
    image->MakePixelPerfect();
}

void Home::ShowHead(Ref<Image> image, int heroId) {
    Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(heroId);
    // A hero without a table row clears the picture, so a reused image does not keep the former
    // head.
    image->SetPicture(row ? ResourceManager::instance->GetHeroIcon(row->icon) : nullptr);
}

void Home::ShowPurse(Ref<Label> gold, Ref<Label> diamonds) {
    gold->SetText(AITool::ZipNumber(Data().roleVo->gold));
    diamonds->SetText(AITool::ZipNumber(Data().roleVo->rmb));
}
