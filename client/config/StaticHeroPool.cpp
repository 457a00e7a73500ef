/*
 * Turns cells of the hero table into skill lists and stories while it is read, then serves heroes
 * by template or quality and names their types through translated texts.
 */
#include "client/config/StaticHeroPool.h"

#include "client/prelude.h"

// The empty entry at 0 lets `attackType` index the keys directly; values outside 1 to 2 give an
// empty text.
std::string StaticHeroVo::GetAttackTypeDesc() {
    static constexpr const char* keys[] = {"", "dishisanpi0033", "dishisanpi0034"};
    return attackType >= 1 && attackType <= 2 ? Tr(keys[attackType]) : "";
}

std::string StaticHeroVo::GetHeroTypeDesc() {
    // The position decides, not the key's number: type 2 takes "dishisanpi0031" and type 3
    // "dishisanpi0030".
    static constexpr const char* keys[] = {"", "dishisanpi0029", "dishisanpi0031", "dishisanpi0030", "dishiwupi0834"};
    return type >= 1 && type <= 4 ? Tr(keys[type]) : "";
}

void StaticHeroVo::SkillIds(const Cells& in, int column, Ref<List<int>>& field) {
    field = New<List<int>>();
    std::string_view cell = in.At(column);
    // "0|0" has no '#', so without this test it would reach `ParseInt` as one piece.
    if (cell == "0|0" || cell == "0#0") return;
    Cell::ForPieces(cell, '#', [&](std::string_view skill) {
        // Zeros and empty pieces are dropped: "101#0#205" gives 101 and 205.
        if (!skill.empty() && skill != "0") field->Add(Number::ParseInt(skill));
    });
}

/// Only a story of several lines has escapes.
void StaticHeroVo::Story(const Cells& in, int column, std::string& field) {
    field = in.At(column);
    if (field.find('$') != std::string::npos) field = Cell::Unescape(field, "$,\"");
}

Ref<StaticHeroVo> StaticHeroPool::GetStaticDataVo(int id) { return First(&StaticHeroVo::templeteId, id); }

// Changes to the returned list change the table itself, unlike the new list of
// `GetStaticDataByColor`.
RefList<StaticHeroVo> StaticHeroPool::GetAllHero() { return datapool; }

RefList<StaticHeroVo> StaticHeroPool::GetStaticDataByColor(int color) {
    RefList<StaticHeroVo> heroes = NewList();
    for (const auto& hero : *datapool)
        if (hero->color == color && hero->tjg > 0) heroes->Add(hero);
    return heroes;
}
