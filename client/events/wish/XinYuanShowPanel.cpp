/*
 * Lists the possible prizes with their chances from a fixed table, one cell for each position.
 * Only the hero's entry depends on the event data.
 */
#include "client/events/wish/XinYuanShowPanel.h"

#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/events/EventTool.h"
#include "client/model/DataPool.h"
#include "client/model/XinYuanModel.h"
#include "client/prelude.h"
#include "client/ui/rewards/Reward.h"

namespace {
struct Prize {
    Reward reward;
    int quality;
    // Text for display only; nothing is calculated from it.
    const char* chance;
};

// The chances add up to 100%, so a change to one needs another to make up for it. The order is
// that of the cells.
constexpr Prize prizes[] = {{{ResourceType::DROP_HERO, 0, 1}, 6, "1%"},  // whoever is wished for
                            {{ResourceType::DROP_COMMONITEM, 4300026, 1}, 4, "26%"},
                            {{ResourceType::DROP_RMB, 0, 500}, 5, "2.8%"},
                            {{ResourceType::DROP_RMB, 0, 1000}, 5, "1.7%"},
                            {{ResourceType::DROP_RMB, 0, 1500}, 5, "1%"},
                            {{ResourceType::DROP_RMB, 0, 2000}, 5, "0.5%"},
                            {{ResourceType::DROP_JIBANZHI, 0, 2000}, 4, "25%"},
                            {{ResourceType::DROP_ShenQiSuiPian, 0, 500}, 4, "21%"},
                            {{ResourceType::DROP_HUNLI, 0, 135000}, 4, "11%"},
                            {{ResourceType::DROP_TIANFU, 0, 1}, 4, "10%"}};
}

void XinYuanShowCell::Create(int position) {
    thisId = position;
    if (position < 0 || position >= std::ssize(prizes)) return;
    // The entry is copied, so the hero's id can be filled in below without touching the constant
    // table.
    auto [reward, quality, chance] = prizes[position];
    const bool hero = reward.type == ResourceType::DROP_HERO;
    if (hero) reward.id = Data().xinYuanModel->heroId;
    // Without an icon the cell keeps the picture it has.
    if (auto icon = reward.Icon()) itemIcon->SetPicture(icon);
    txtItemName->SetText(hero ? Tr("fenhang0372") : reward.Name());
    imgColor->SpriteName(AITool::GetColorBg(quality));
    txtNum->SetText(Number::ToText(reward.count));
    txtGaiLv->SetText(chance);
}

void XinYuanShowPanel::OnStart() {
    // The text is set before the font is fitted to the language.
    for (int i = 0; i < cells->Count(); ++i) {
        cells->At(i)->Create(i);
        EventTool::FitFontToLanguage(cells->At(i)->txtItemName);
    }
}
