/*
 * Shows one work place as locked, empty or taken, and turns a click into the step that fits.
 * ShowView derives the state from the levels and workers of the player's home. A pick leaves its
 * place in the static nowSelectType and nowSelectIndex, where the panel that receives the hero
 * finds it. Requests change nothing in the cell itself: the result appears with the next ShowView.
 */
#include "client/home/workers/JiaYuanWorkCell.h"

#include "client/hero/OwnHeroes.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/house/JiaYuanHousePanel.h"
#include "client/home/workers/JiaYuanWorkPanel.h"
#include "client/home/workers/Workplaces.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
// What GetHeroByIndex gives for an empty place. A locked place uses it too and is not looked up.
constexpr int nobody = -1;

/// The building whose level opens a place.
std::string OpenedBy(int building, const char* monumentKey) {
    // The label and the tip word the monument differently, so its key comes from the caller. The
    // farm shares the last key with the house, whose level opens the fields.
    return Tr(building == Home::MONUMENT ? monumentKey : building == Home::PET ? "dishipi0131" : "dishipi0128");
}
}

int JiaYuanWorkCell::nowSelectType = 0;
int JiaYuanWorkCell::nowSelectIndex = 0;

void JiaYuanWorkCell::OnStart() { OnClick(Bind(this, &JiaYuanWorkCell::BtnClick), btnAdd, heroIcon, GetNode()); }

void JiaYuanWorkCell::Create(int type) {
    this->type = type;
    ShowView();
}

void JiaYuanWorkCell::UpdateOpen() {
    openLevel = Workplaces::OpeningLevel(type, index);
    // A level equal to openLevel is enough. Once open, a place stays open, even if a later call
    // finds a lower level.
    open = open || Workplaces::Level(type) >= openLevel;
}

void JiaYuanWorkCell::ShowView() {
    UpdateOpen();
    int heroIndex = open ? Data().jiaYuanModel->GetHeroByIndex(type, index) : nobody;
    nowHero = heroIndex != nobody ? OwnHeroes::Find(heroIndex) : nullptr;
    bool taken = static_cast<bool>(nowHero);
    txtKaiQi->GetNode()->Active(!open);
    txtKaiQi->SetText(OpenedBy(type, "dishiwupi0045") + "\n" + HeroLook::LevelText(openLevel));
    btnAdd->Active(open && !taken);
    heroIcon->GetNode()->Active(taken);
    txtAdds->GetNode()->Active(taken);
    if (!taken) {
        // A place shown without a hero ends the dismissal, so the next hero can be dismissed in
        // his turn.
        dismissing.Close();
        return DismissMissing(heroIndex);
    }
    heroIcon->CreateHeroVo(nowHero);
    // Rounded down to whole percent: 0.25 reads "+25%" and 0.129 reads "+12%".
    txtAdds->SetText("+" + std::to_string(Number::ToInt(std::floor(Workplaces::Bonus(type, nowHero) * 100))) + "%");
}

/// Once only: a server that answers without removing him would be asked for ever. While the player links again, his
/// heroes may arrive after his home.
void JiaYuanWorkCell::DismissMissing(int heroIndex) {
    if (!Data().loadfinished || Data().heroModel->cells->IsEmpty()) return;
    // exchange stores the new index and returns the old one. For hero 7 the first call gets -1 and
    // sends; the second gets 7 and does not.
    if (heroIndex != nobody && std::exchange(dismissed, heroIndex) != heroIndex) Dismiss(heroIndex);
}

// The house asks for a confirmation before a hero leaves. The other buildings dismiss him at once,
// with the open request holding back repeated clicks.
void JiaYuanWorkCell::BtnClick(Ref<Node>) {
    if (!open) Tip(Tr("dishipi0132", OpenedBy(type, "dishipi0130"), openLevel));
    else if (!nowHero) Pick();
    else if (type == Home::HOUSE) Confirm(Tr("dishipi0133"), Bind(this, &JiaYuanWorkCell::Dismiss), nowHero->index);
    else if (dismissing.TryOpen()) Dismiss(nowHero->index);
}

void JiaYuanWorkCell::Pick() {
    nowSelectType = type;
    // For the house the building alone is noted, and nowSelectIndex keeps its last value.
    if (type != Home::HOUSE) nowSelectIndex = index;
    Data().uiData->nowSelectNormalHeroPanel =
        type == Home::HOUSE ? PANEL_ID::JiaYuanHousePanel : PANEL_ID::JiaYuanWorkPanel;
    Panels().Create(PANEL_ID::HERO_NORMAL_SELECT_PANEL);
}

void JiaYuanWorkCell::Dismiss(Value heroIndex) {
    HomeRequest::Send(HomeRequest::REMOVE_WORKER, type, index, heroIndex.Get<int>());
}
