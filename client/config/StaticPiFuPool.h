#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A hero's skin.
class StaticPiFuVo : public Object {
public:
    COLUMN(0) int heroId = 0;  // the hero's template
    COLUMN(1) int pifuId = 0;  // counts per hero
    COLUMN(2) int color = 0;
    COLUMN(3) std::string icon;
    COLUMN(4) int price = 0;
    COLUMN(5) int chenghaoId = 0;  // the title that comes with it
    COLUMN(6) int templateId = 0;  // the skin as an item
    COLUMN(7) int chongzhiId = 0;  // the product that sells it
    COLUMN(8, Cell::Is{"1"}) OPTIONAL bool canBuy = true;
    COLUMN(9) OPTIONAL std::string name;
};

/// The skins of all heroes.
class StaticPiFuPool : public TablePool<StaticPiFuVo> {
public:
    /// The name of the pictures and figures of a hero in a skin; his own for skin 0 and for one that he has not.
    std::string IconOf(int heroId, int pifuId);
    Ref<StaticPiFuVo> GetStaticDataVo(int id, int heroId);
    Ref<StaticPiFuVo> GetStaticDataVoByTemplateId(int id);
    RefList<StaticPiFuVo> GetStaticDataVoArr(int heroId);
};
