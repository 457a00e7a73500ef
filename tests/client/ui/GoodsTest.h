/*
 * Sets up a small world of goods for tests by swapping four static tables for a few handmade rows
 * and by recording what is asked for instead of loading it. Item, Equip and Hero write rows by
 * column number, which Filled turns into pools. Script hooks on ResourceManager report picture
 * requests through the function pictured, and scripts can leave texts through note.
 */
#pragma once

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticItemPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "engine/script/Scripts.h"
#include "tests/PlayerTest.h"
#include "tests/client/config/Filled.h"

/// A game with a few goods of its own. Their pictures are noted, not loaded.
class GoodsTest : public PlayerTest {
public:
    GoodsTest() {
        // The pools are replaced in the shared instance, so code under test that reads the tables
        // from there finds only these rows in them.
        StaticDataPool& tables = *StaticDataPool::instance;
        tables.staticItemPool = Filled<StaticItemPool>({
            Item(4000001, "0|0", "herb", 2, 0, 1),
            Item(4000002, "0|0", "tea", 5, 0, 1),
            Item(4000035, "0|0", "below", 3, 0, 1),
            Item(4000036, "0|0", "first figure", 3, 0, 1),
            Item(4099999, "0|0", "last figure", 3, 0, 1),
            Item(4100000, "0|0", "above", 3, 0, 1),
            Item(4200001, "0|0", "seed", 3, 0, 0),
            Item(4300005, "1|0|1#1|0|2#1|0|3#1|0|4#1|0|5", "box of five", 4, 0, 1),
            Item(4400001, "0|0", "quiz box", 3, 7, 1),
        });
        tables.staticEquipPool = Filled<StaticEquipPool>({Equip(10, "hat", 4), Equip(11, "crown", 5)});
        tables.staticHeroPool =
            Filled<StaticHeroPool>({Hero(80, "Ann", 6), Hero(81, "Ben", 2), Hero(81000043, "Nobody", 4)});
        tables.staticJiaYuanZhuangBanPool = Filled<StaticJiaYuanZhuangBanPool>({"7,50,lamp,0,1,1,a lamp,,1|1"});
        // Each hook hands on its kind and the name, so GetEquipIcon with hat is recorded as
        // "EquipIcon hat". It returns nothing, so the caller gets nil for a picture.
        Scripts::Run(R"(
            for _, kind in ipairs{'PublicIcon', 'HeroIcon', 'EquipIcon', 'JiaYuan'} do
                hotfix(ResourceManager, 'Get' .. kind, function(self, name) pictured(kind .. ' ' .. name) end)
            end)",
                     "pictures");
        // May be defined after the hooks, as Lua looks up the global name only when a hook runs.
        // The function captures this and must not be called once the fixture is gone.
        Scripts::Define("pictured", [this](std::span<Value> arguments) {
            pictures.push_back(arguments[0].Convert<std::string>());
            return Value();
        });
        Scripts::Define("note", [this](std::span<Value> arguments) {
            noted.push_back(arguments[0].Convert<std::string>());
            return Value();
        });
    }

    // The name goes into three columns, in column 5 with a mark: tea has "tea!" there, so a test
    // can tell which text was shown.
    static std::string Item(int id, const std::string& gives, const std::string& name, int quality, int level,
                            int usable) {
        return Line(15, {{0, std::to_string(id)},
                         {2, gives},
                         {3, std::to_string(level)},
                         {4, name},
                         {5, name + "!"},
                         {6, name},
                         {8, std::to_string(usable)},
                         {11, std::to_string(quality)}});
    }
    static std::string Equip(int id, const std::string& name, int quality) {
        return Line(18, {{0, std::to_string(id)},
                         {2, name},
                         {3, name},
                         {4, std::to_string(quality)},
                         {6, "0|0"},
                         {7, "0|0"},
                         {8, "0|0"},
                         {9, "0|0"},
                         {12, "30"}});
    }
    static std::string Hero(int id, const std::string& name, int quality) {
        std::map<int, std::string> cells{{0, std::to_string(id)}, {1, name}, {2, std::to_string(quality)}, {9, name}};
        // These ten columns get a pair of zeros; column 9, in their midst, is left out because it
        // holds the name.
        for (int pair : {4, 5, 6, 7, 8, 13, 14, 15, 16, 17}) cells[pair] = "0|0";
        return Line(38, cells);
    }

    std::vector<std::string> pictures;  // that were asked for: "HeroIcon Ann"
    std::vector<std::string> noted;     // what a script told with `note(text)`
};
