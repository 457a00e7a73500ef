#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class AttributeVo;

/// A hero as the game knows them, before any player owns one. The base attributes are those of level 1, each with
/// what a level adds.
class StaticHeroVo : public Object {
public:
    COLUMN(0) int templeteId = 0;
    COLUMN(1, Cell::Escaped{","}) std::string heroName;
    COLUMN(2) int color = 0;  // the quality
    COLUMN(3) int star = 0;
    COLUMN(4, Cell::Part{0}) int liliang = 0;
    COLUMN(4, Cell::Part{1}) float grow_liliang = 0;
    COLUMN(5, Cell::Part{0}) int mingjie = 0;
    COLUMN(5, Cell::Part{1}) float grow_mingjie = 0;
    COLUMN(6, Cell::Part{0}) int zhili = 0;
    COLUMN(6, Cell::Part{1}) float grow_zhili = 0;
    COLUMN(7, Cell::Part{0}) int tizi = 0;
    COLUMN(7, Cell::Part{1}) float grow_tizi = 0;
    COLUMN(8, Cell::Part{0}) int sudu = 0;
    COLUMN(8, Cell::Part{1}) float grow_sudu = 0;
    COLUMN(9) std::string icon;  // of the portrait and of the figure
    COLUMN(10, Cell::Escaped{","}) std::string desc;
    COLUMN(11) int tunshiExp = 0;
    COLUMN(12) int jibanzhi = 0;  // bond points that the hero yields when extracted
    // The bonuses of bond levels 1 to 4.
    COLUMN(13, Cell::Attributes) RefList<AttributeVo> att1;
    COLUMN(14, Cell::Attributes) RefList<AttributeVo> att2;
    COLUMN(15, Cell::Attributes) RefList<AttributeVo> att3;
    COLUMN(16, Cell::Attributes) RefList<AttributeVo> att4;
    COLUMN(17, Cell::Attributes) RefList<AttributeVo> zhujueAtt;
    // The bond points that these levels need.
    COLUMN(18) int jiban1 = 0;
    COLUMN(19) int jiban2 = 0;
    COLUMN(20) int jiban3 = 0;
    COLUMN(21) int jiban4 = 0;
    COLUMN(29, StaticHeroVo::SkillIds) Ref<List<int>> skills;
    COLUMN(30, StaticHeroVo::Story) std::string juqing;
    COLUMN(31) int type = 0;  // 1: attack, 2: support, 3: defence, 4: versatile
    COLUMN(32) int tjg = 0;   // above 0: stands in the collection
    COLUMN(33) int equipType = 0;
    COLUMN(34) int attackType = 0;
    COLUMN(35) int zhongzu = 0;  // the race
    COLUMN(36) int gender = 0;
    COLUMN(37, Cell::Escaped{"n,"}) std::string battleDuty;
    COLUMN(38, Cell::Items{'|'})
    OPTIONAL Ref<List<int>> showShuXing = New<List<int>>(std::initializer_list<int>{35, 9});
    /// What is hung onto the figure: an effect, whether it lies in front, and the bone.
    COLUMN(39, Cell::Items{'#', Cell::Empty::Skip})
    OPTIONAL Ref<List<std::string>> heroEfts =
        New<List<std::string>>(std::initializer_list<std::string>{"temp|1|Head", "temp1|0|Larm1"});
    COLUMN(40, Cell::Items{'|'})
    OPTIONAL Ref<List<int>> shuxingViews = New<List<int>>(std::initializer_list<int>{0, 0, 0, 0, 0, 0});
    COLUMN(41, Cell::Is{"1"}) OPTIONAL bool blLiHui = false;  // there is a picture of the whole body

    std::string GetAttackTypeDesc();
    std::string GetHeroTypeDesc();

private:
    NOT_FOR_SCRIPTS static void SkillIds(const Cells& in, int column, Ref<List<int>>& field);
    NOT_FOR_SCRIPTS static void Story(const Cells& in, int column, std::string& field);
};

/// All heroes of the game.
class StaticHeroPool : public TablePool<StaticHeroVo> {
public:
    Ref<StaticHeroVo> GetStaticDataVo(int id);
    /// The table's own list.
    RefList<StaticHeroVo> GetAllHero();
    /// The heroes of a quality that the collection shows.
    RefList<StaticHeroVo> GetStaticDataByColor(int color);
};
