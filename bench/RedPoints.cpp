/*
 * Times the red dots, all of them and those that follow a hero message, for two players. The
 * crowded one comes from a launched game; the slowest one is put straight into the models of a
 * bare client, once its tables are loaded. Measure is the same for both and works on whatever
 * player the models hold at that moment, so each player has a bench of his own.
 */
#include "bench/Bench.h"
#include "bench/Yardstick.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticHeroTuJianPool.h"
#include "client/hero/HeroDefine.h"
#include "client/mainhub/RedPointManager.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JueXingModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"
#include "engine/Engine.h"
#include "engine/assets/Resources.h"
#include "harness/HeadlessGame.h"

namespace {
/// A rule stops at its first hit, so the slow case is a rich player with little to do: a formation that wears
/// everything, awakened heroes of the best kind, and only plain heroes to spare.
void MakeSlowestPlayer() {
    Data().fubenModel->guajiLevel = 2000;
    Data().zhuanShenModel->zhuanshen = 7;
    Data().roleVo->level = 200;
    Data().zhuzhanModel->id = 1;
    // The main role goes first, so that hero 0 below gets it, and the loop skips its row to keep
    // it from coming twice. A row may miss both lists if its colour is neither SSS nor up to S.
    std::vector<int> best{HeroDefine::MainRole}, plain;
    for (const Ref<StaticHeroVo>& row : *Tables().staticHeroPool->datapool) {
        if (row->templeteId == HeroDefine::MainRole) continue;
        if (row->color == HeroDefine::ColorSSS) best.push_back(row->templeteId);
        if (row->color <= HeroDefine::ColorS) plain.push_back(row->templeteId);
    }
    RefList<StaticEquipVo> kinds = Tables().staticEquipPool->datapool;
    auto piece = [](const Ref<StaticEquipVo>& kind) {
        Ref<EquipVo> made = New<EquipVo>();
        made->equipTemlateId = kind->templateId;
        return made;
    };
    for (int i = 0; i < 1000; ++i) Data().equipModel->items->Add(piece(kinds->At(i % kinds->Count())));
    for (int i = 0; i < 500; ++i) {
        Ref<HeroVo> hero = New<HeroVo>();
        hero->index = i + 1;
        hero->isMainRole = i == 0;
        // The first heroes use up the best kinds, one each; the others go round the plain ones.
        // With 40 best kinds, heroes 0 to 39 are locked in as suo and hero 40 takes plain kind 40
        // modulo their number, so there must be at least one plain kind.
        hero->suo = i < std::ssize(best);
        hero->templateId = hero->suo ? best[i] : plain[i % plain.size()];
        hero->star = 1 + i % 5;
        Data().heroModel->cells->Add(hero);
        if (hero->suo) Data().jueXingModel->heros->Add(hero->templateId);
        // Only the first six go on to the formation and to equipment; the others stay spare and
        // bare.
        if (i >= 6) continue;
        // Poses fill from the back: hero index 1 stands at pose 5, index 6 at pose 0.
        Data().buzhenVo->poses->At(5 - i) = hero->index;
        Data().buzhenVo->allIndex->Add(hero->index);
        // Takes the first kind in the table for each of the slots 1 to 8; a slot without a kind
        // stays empty.
        for (int slot = 1; slot <= 8; ++slot)
            if (auto kind = kinds->Find([&](auto& row) { return row->wareType == slot; }))
                hero->equips->Add(piece(kind));
    }
    for (const Ref<StaticHeroTuJianVo>& row : *Tables().staticHeroTuJianPool->datapool) {
        Data().heroTuJianGuanModel->cells->Add(New<HeroTuJianVo>());
        Data().heroTuJianGuanModel->cells->Last()->id = row->id;
    }
}

void Measure(const std::string& player) {
    Ref<RedPointManager> dots = RedPointManager::Instance();
    auto prepare = [] {
        Data().heroModel->updateNoShangZhen = true;
        Engine::RunFrames(1);
    };
    auto all = [&] { dots->Start(); };
    auto ofHeroes = [&] { dots->OnRoleHeroInfo({}); };
    Yardstick::TellTime("all red dots, " + player, 4, all, prepare);
    Yardstick::TellTime("those of one hero message, " + player, 1, ofHeroes, prepare);
}

void MeasureCrowded() {
    Bench bench(Bench::With::Engine);
    HeadlessGame game;
    game.Launch("crowded", {});
    game.Enter("crowded");
    Measure("crowded");
}

void MeasureSlowest() {
    Bench bench(Bench::With::Client);
    Ref<List<std::string>> files = NewList();
    RefList<Object> tables = NewList();
    Tables().CreateData(files, tables);
    // Files and tables are parallel lists: the text at one position fills the table at the same
    // position. MakeSlowestPlayer reads these tables, so it can't run earlier.
    for (int i = 0; i < files->Count(); ++i)
        Tables().LoadedAsset(Resources::Load("Config" + files->At(i)), tables->At(i));
    MakeSlowestPlayer();
    Measure("as crowded with little to do");
}
}

void BenchRedPoints() {
    MeasureCrowded();
    MeasureSlowest();
}
