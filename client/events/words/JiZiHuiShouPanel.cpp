/*
 * Composes one text on the words taken back and the payment for them. ShowUntold opens the window
 * for a payment still stored in the model, and Create builds the text.
 */
#include "client/events/words/JiZiHuiShouPanel.h"

#include "client/core/constants/SceneName.h"
#include "client/model/DataPool.h"
#include "client/model/JiZiModel.h"
#include "client/prelude.h"
#include "client/ui/rewards/GetRewardTips.h"
#include "client/ui/rewards/Reward.h"
#include "engine/assets/Scenes.h"

namespace {
// For three entries, places 0 and 1 get the comma and place 2 the full stop.
const char* MarkAfter(int64_t place, int64_t count) { return place == count - 1 ? "。" : "，"; }
}

void JiZiHuiShouPanel::ShowUntold() {
    if (Data().jiziModel->untoldPayment.empty()) return;
    if (auto panel = Panels().Open<JiZiHuiShouPanel>()) panel->Create(Data().jiziModel->untoldPayment);
}

void JiZiHuiShouPanel::Create(std::string drops) {
    // Outside the main scene the payment stays stored, so ShowUntold can tell it again; drops is a
    // copy and survives the clearing.
    if (Scenes::Current() == SceneName::MainScene) Data().jiziModel->untoldPayment.clear();
    std::string text = Tr("dishiwupi0060");
    const std::vector<Reward> taken = Reward::ParseAll(Data().jiziModel->huishouItemStr);
    for (int i = 0; i < std::ssize(taken); ++i)
        if (taken[i].count != 0)
            text +=
                "“" + taken[i].Name() + "”" + Number::ToText(taken[i].count) + " " + MarkAfter(i, std::ssize(taken));

    text += Tr("dishiwupi0061");
    Ref<List<std::string>> paid = GetRewardTips::GetItemDesc(drops);
    for (int i = 0; i < paid->Count(); ++i) text += paid->At(i) + MarkAfter(i, paid->Count());
    txtDesc->SetText(text);
}
