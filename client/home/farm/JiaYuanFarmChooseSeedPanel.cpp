/*
 * Offers four seeds and sends the chosen one to the server for a given field. One table ties each
 * seed item to its crop type and to the panel members that show it, and the stock check, the
 * filling and the clicks all walk that table. Create must run before a click, because Sow needs
 * the field's index and table row.
 */
#include "client/home/farm/JiaYuanFarmChooseSeedPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanNongTianPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/farm/Crop.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"

namespace {
using Panel = JiaYuanFarmChooseSeedPanel;
// The pointers to members let one constant table serve whichever panel instance is open.
struct Seed {
    int item;
    int type;
    Ref<PackageVo> Panel::*stack;
    Ref<Label> Panel::*count;
    Ref<Node> Panel::*button;
};
// A further seed needs a row here and its three members in the panel class.
constexpr Seed seeds[] = {
    {4200003, ResourceType::DROP_RMB, &Panel::packageVoZuanShi, &Panel::txtNumZuanShi, &Panel::btnZuanShi},
    {4200004, ResourceType::DROP_JIBANZHI, &Panel::packageVoJiBan, &Panel::txtNumJiBan, &Panel::btnJiBan},
    {4200005, ResourceType::DROP_ShenQiSuiPian, &Panel::packageVoShenQi, &Panel::txtNumShenQi, &Panel::btnShenQi},
    {4200006, ResourceType::DROP_XUEJING, &Panel::packageVoXueJing, &Panel::txtNumXueJing, &Panel::btnXueJing},
};
}

// Static, so that a field can ask before it opens the panel.
bool JiaYuanFarmChooseSeedPanel::HasSeeds() {
    return std::ranges::any_of(seeds, [](const Seed& seed) { return Home::ItemCount(seed.item) > 0; });
}

// The index must lie within the record's list of levels. The table row is taken once, so the odds
// stay those of the level at opening.
void JiaYuanFarmChooseSeedPanel::Create(int index) {
    this->index = index;
    staticNongTianVo =
        Tables().staticJiaYuanNongTianPool->GetStaticDataVo(Data().jiaYuanModel->nongtianLevels->At(index));
    for (const Seed& seed : seeds) {
        this->*seed.stack = Data().packageModel->GetItemByTemplateId(seed.item);
        (this->*seed.count)->SetText(std::to_string(Home::ItemCount(seed.item)));
        OnClick(Bind(this, &JiaYuanFarmChooseSeedPanel::BtnClick), this->*seed.button);
    }
}

void JiaYuanFarmChooseSeedPanel::BtnClick(Ref<Node> clicked) {
    for (const Seed& seed : seeds)
        if (clicked == this->*seed.button) Sow(seed.item, seed.type);
}

// The first entry of the type decides, even if its weight is 0.
int JiaYuanFarmChooseSeedPanel::GetGaiLv(int target, Ref<List<std::string>> dropTable) {
    for (const std::string& entry : *dropTable)
        for (const Odds& odds : Odds::ParseAll(entry))
            if (odds.type == target) return odds.weight;
    return 0;
}

// A crop with no weight at the field's level can't be sown, and this is checked before the stock.
// The cell "3|0|1|20#5|0|1|80" splits into two entries, and type 5 finds the weight 80.
void JiaYuanFarmChooseSeedPanel::Sow(int seed, int type) {
    Ref<List<std::string>> dropTable = NewList();
    for (const std::string& entry : Text::Split(staticNongTianVo->reward, "#")) dropTable->Add(entry);
    if (GetGaiLv(type, dropTable) == 0) return Tip(Tr("homeSeedNeedsLevel"));
    if (Home::ItemCount(seed) == 0) return Tip(Tr("homeNoSeed"));
    HomeRequest::Send(HomeRequest::USE_ITEM, Home::FARM, index, seed);
    // The panel closes without waiting for the answer.
    Panels().Destroy(panelId);
}
