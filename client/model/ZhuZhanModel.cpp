/*
 * Answers which heroes assist whom, by searching the lists that the message filled. ZhuZhanVo
 * looks within one template's assists, ZhuZhanModel across all of them.
 */
#include "client/model/ZhuZhanModel.h"

#include "client/model/Active7Vo.h"
#include "client/model/HeroVo.h"

void ReadAssistSlots(JsonReader& in, std::string_view key, Ref<List<int>>& slots) {
    Ref<List<int>> sent;
    in.Read(key, sent);
    // Writes in place: {7, 9} sent onto {1, 2, 3, 4} leaves {7, 9, 3, 4}.
    for (int i = 0; i < sent->Count(); ++i) slots->At(i) = sent->At(i);
}

Ref<HeroVo> ZhuZhanVo::GetHeroVoByPos(int pos) {
    // Slot 1 is entry 0, so pos must be 1 to 4.
    const int index = posHeroIndexs->At(pos - 1);
    return heros->Find([&](auto& hero) { return hero->index == index; });
}

ZhuZhanModel::ZhuZhanModel() : task(New<Active7Vo>()) {}

Ref<ZhuZhanVo> ZhuZhanModel::GetZuZhan(int heroTemplateId) {
    return zuzhanHeros->Find([&](auto& assists) { return assists->heroTemplateId == heroTemplateId; });
}

Ref<HeroVo> ZhuZhanModel::GetHeroVo(int index) {
    for (auto& assists : *zuzhanHeros)
        for (auto& hero : *assists->heros)
            if (hero->index == index) return hero;
    return nullptr;
}

RefList<HeroVo> ZhuZhanModel::GetHerosVo(int templateId) {
    // A new list, empty without a match; adding to it does not change the assists.
    RefList<HeroVo> found = NewList();
    for (auto& assists : *zuzhanHeros)
        for (auto& hero : *assists->heros)
            if (hero->templateId == templateId) found->Add(hero);
    return found;
}
