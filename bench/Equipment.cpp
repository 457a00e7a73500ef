/*
 * Times one-key equipping, and how the hero panel's equipment tab and the forge open and follow
 * changes of the bag. TellUpdates works on whichever panel is open, so it is called right after an
 * opening has been timed. It edits the model's own list and posts the update event itself, and it
 * puts the pieces back at the end, so the forge meets the same bag as the tab did.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/equip/wearing/YiJianEquip.h"
#include "client/hero/HeroPanel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/Engine.h"
#include "harness/HeadlessGame.h"

namespace {
/// The open panel takes in what the model posts after a message; reading the message is not counted.
void TellUpdates(const std::string& panel) {
    // The bag is the model's live list; the copy keeps the pieces while the bag is emptied.
    RefList<EquipVo> bag = Data().equipModel->items, all = bag->Copy(), none = NewList(), hundred = NewList();
    // Takes the last hundred pieces, so the bag must hold at least that many.
    for (int i = 0; i < 100; ++i) hundred->Add(all->At(all->Count() - 1 - i));
    auto change = [&](const RefList<EquipVo>& added, const RefList<EquipVo>& removed) {
        // Cuts from the end whatever was removed, so the removed pieces must be the bag's tail:
        // 1,000 less 100 leaves the first 900.
        bag->Resize(bag->Count() - removed->Count());
        bag->AddAll(added);
        Events().CallEvent(GameEventTypeDefine::EquipPackageUpdate, Pack(added, removed, none));
    };
    // They were gathered from the back; turned round, they return to the bag in their old order.
    hundred->Reverse();
    Yardstick::TellTime(
        panel + " takes in 100 added pieces", 8, [&] { change(hundred, none); }, [&] { change(none, hundred); });
    // The first preparation finds the bag full and adds nothing. Later ones find it empty and
    // refill it, so every sample removes all the pieces.
    Yardstick::TellTime(
        panel + " takes in 1,000 removed pieces", 8, [&] { change(none, all); },
        [&] { change(bag->IsEmpty() ? all : none, none); });
    change(all, none);
}
}

/// With 1,000 pieces. Opening counts to the end of the frame that shows the panel.
void BenchEquipment() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");
    Engine::RunFrames(300);
    Ref<HeroVo> hero = Data().heroModel->GetMainRole();
    auto closeAll = [] {
        Panels().ClearMainUpPanel(0);
        Engine::RunFrames(2);
    };

    Yardstick::TellTime("one-key equip", 2, [&] { New<YiJianEquip>(hero)->Equip(); });

    Ref<HeroPanel> heroPanel;
    // Has to run before each choice of the tab: it sets heroPanel and shows the hero afresh, so
    // the tab is opened anew each time.
    auto showHero = [&] {
        closeAll();
        heroPanel = Panels().Open<HeroPanel>();
        heroPanel->Create(hero, 1, false, 0);
        Engine::RunFrames(2);
    };
    auto chooseTab = [&] {
        heroPanel->OnSelect(HeroPanel::EquipmentTab);
        Engine::RunFrames(1);
    };
    Yardstick::TellTime("equipment tab opens", 16, chooseTab, showHero);
    TellUpdates("equipment tab");

    auto openForge = [] {
        Panels().Create(PANEL_ID::EquipRongLianPanel);
        Engine::RunFrames(1);
    };
    Yardstick::TellTime("forge opens", 16, openForge, closeAll);
    TellUpdates("forge");
}
