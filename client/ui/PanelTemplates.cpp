/*
 * Answers which template a panel id opens, and which id a panel class has. Two sources are merged
 * into one map: the table `plain` and the presets of the templates that the reflected types carry.
 * The map is built at the first question and kept from then on, so the types have to be registered
 * before that. `Path` and `All` read this map, while `IdOf` looks straight at the templates of one
 * type.
 */
#include "client/ui/PanelTemplates.h"

#include "client/ui/PanelId.h"
#include "engine/reflect/Tables.h"

#include <algorithm>
#include <functional>
#include <map>

namespace {
// One row of `plain`, a constant expression so that the order of the rows can be checked while
// compiling.
struct Entry {
    PANEL_ID id;
    const char* path;
};

/// Panels whose root has no class of its own that derives from `BasePanel`, by their ids.
constexpr Entry plain[] = {
    {PANEL_ID::BlackPanel, "UI/PublicPanel/BlackPanel"},
    {PANEL_ID::EveryDayTaskPanel, "UI/EverydayTaskPanel/EverydayTaskPanel"},
    {PANEL_ID::HERO_SHENGXING_Panel, "UI/HeroPanel/shengxingPanel/HeroShengXingPanel"},
    {PANEL_ID::HERO_SHENGJI_Panel, "UI/HeroPanel/shengjiPanel/HeroShengJiPanel"},
    {PANEL_ID::HERO_PINJIE_Panel, "UI/HeroPanel/shengPinJiePanel/HeroPinJiePanel"},
    {PANEL_ID::AccountFindPanel, "UI/LoginPanel/AccountFindPanel"},
    {PANEL_ID::FriendListPanel, "UI/FriendPanel/FriendListPanel"},
    {PANEL_ID::FriendApplyPanel, "UI/FriendPanel/FriendApplyPanel"},
    {PANEL_ID::FriendBlackListPanel, "UI/FriendPanel/FriendBlackListPanel"},
    {PANEL_ID::YuanZhengBuffInfoPanel, "UI/YuanZhengPanel/TempleOfTheLightPanel/YuanZhengBuffInfoPanel"},
    {PANEL_ID::YuanZhengInfoPanel, "UI/YuanZhengPanel/YuanZhengInfoPanel"},
    {PANEL_ID::AgreementPanel, "UI/SystemGongGaoPanel/AgreementPanel"},
    {PANEL_ID::ZhuZhanRulePanel, "UI/ZhuZhanPanel/ZhuZhanRulePanel"},
    {PANEL_ID::ChaiJieRulePanel, "UI/ChaiJiePanel/ChaiJieRulePanel"},
    {PANEL_ID::BOSSHuoDongInfoPanel, "UI/BossBattle/BOSSHuoDongInfoPanel"},
    {PANEL_ID::ShuangMianBossRulePanel, "UI/BossBattle/ShuangMianBossPanel/ShuangMianBossRulePanel"},
    {PANEL_ID::XinYuanRulePanel, "UI/ActivePanel/XinYuanPanel/XinYuanRulePanel"},
    {PANEL_ID::ZhuanShengExpTipPanel, "UI/HeroPanel/ZhuanShengTaskPanel/ZhuanShengExpTipPanel"},
    {PANEL_ID::DaTiInfoPanel, "UI/DaTiPanel/DaTiInfoPanel"},
    {PANEL_ID::JiKaPanel, "UI/ChongZhiPanel/JiKaPanel"},
    {PANEL_ID::ZsKaPanel, "UI/ChongZhiPanel/ZsKaPanel"},
    {PANEL_ID::HeroShuXingPanel, "UI/HeroPanel/HeroShuXingPanel"},
    {PANEL_ID::HeroPanelHigh, "UI/HeroPanel/HeroPanelHigh"},
    {PANEL_ID::XueZhanQuanMinRulePanel, "UI/XueZhanPanel/XueZhanQuanMinRulePanel"},
    {PANEL_ID::EquipConfigPanelHigh, "UI/HeroPanel/EquipConfig/EquipConfigPanelHigh"},
    {PANEL_ID::EquipConfigInfoPanelHigh, "UI/HeroPanel/EquipConfig/EquipConfigInfoPanelHigh"},
    {PANEL_ID::ZuDuiTaskRulePanel, "UI/ZuDuiZhanPanel/ZuDuiTaskRulePanel"},
    {PANEL_ID::ZuDuiRulePanel, "UI/ZuDuiZhanPanel/ZuDuiRulePanel"},
    {PANEL_ID::HeChengRulePanel, "UI/HeroHeChengPanel/HeChengRulePanel"},
    {PANEL_ID::JiaYuanMonumentInfoPanel, "UI/JiaYuanPanel/JiaYuanMonumentPanel/JiaYuanMonumentInfoPanel"},
    {PANEL_ID::JiaYuanHouseInfoPanel, "UI/JiaYuanPanel/JiaYuanHousePanel/JiaYuanHouseInfoPanel"},
    {PANEL_ID::JiaYuanPanel1, "UI/JiaYuanPanel/JiaYuanPanel1"},
    {PANEL_ID::JiaYuanHousePanel1, "UI/JiaYuanPanel/JiaYuanHousePanel/JiaYuanHousePanel1"},
    {PANEL_ID::JiaYuanBoomPanel, "UI/JiaYuanPanel/JiaYuanBoomPanel"},
    {PANEL_ID::ZhenYingZhanInfoPanel, "UI/ZhenYingZhanPanel/ZhenYingZhanInfoPanel"},
    {PANEL_ID::MoNiZhanInfoPanel, "UI/MoNiZhanPanel/MoNiZhanInfoPanel"},
    {PANEL_ID::JiZiRulePanel, "UI/JiZiPanel/JiZiRulePanel"},
    {PANEL_ID::WeiMianZhanTipPanel, "UI/WeiMianZhanPanel/WeiMianZhanXuanBaPanel/WeiMianZhanTipPanel"},
    {PANEL_ID::WeiMianZhanInfoPanel, "UI/WeiMianZhanPanel/WeiMianZhanInfoPanel"},
    {PANEL_ID::LaXiangFuBenInfoPanel, "UI/LaXiangGuanPanel/LaXiangFuBenInfoPanel"},
    {PANEL_ID::HaoYouKuaiBaoPanel, "UI/GuidePanel/HaoYouKuaiBaoPanel"},
};
// The search looks for a neighbour pair whose first id is greater than or equal to the second. Ids
// 3, 5, 5 would stop the build at the pair 5, 5, where the map would otherwise silently keep just
// the later path.
static_assert(std::ranges::adjacent_find(plain, std::greater_equal(), &Entry::id) == std::end(plain),
              "each id stands once, and above the smaller ones");

/// The id that a class names with `PANEL`; 0 for a template of another kind.
int IdOf(const RootedTemplate& root) {
    // The mark has to stand at the very front of the presets; what follows it is read as a
    // constant of `PANEL_ID`.
    constexpr std::string_view start = "panelId=";
    // Stays 0 when the presets begin with something else, and callers take 0 as no id.
    int64_t id = 0;
    if (std::string_view presets = root.presets; presets.starts_with(start))
        detail::ParseConstant(presets.substr(start.size()), TypeOf<PANEL_ID>(), id);
    return static_cast<int>(id);
}

const std::map<int, const char*>& Paths() {
    // The lambda runs once, when `paths` is initialised. The map holds bare pointers, so the
    // strings of the type tables must live as long as it does.
    static const std::map<int, const char*> paths = [] {
        std::map<int, const char*> all;
        for (const Entry& entry : plain) all[static_cast<int>(entry.id)] = entry.path;
        // Classes come after the plain rows and overwrite them: if both name an id, the path of
        // the class wins. A type with several marked templates adds an entry for each.
        for (const Type* type : Type::All())
            for (const RootedTemplate& root : type->Table()->templates)
                if (int id = IdOf(root)) all[id] = root.path;
        return all;
    }();
    return paths;
}
}

// An unknown id gives a null pointer, which has to be checked before a string is made of it.
const char* PanelTemplates::Path(int panelId) {
    auto path = Paths().find(panelId);
    return path == Paths().end() ? nullptr : path->second;
}

int PanelTemplates::IdOf(const Type& panel) {
    for (const RootedTemplate& root : panel.Table()->templates)
        if (int id = ::IdOf(root)) return id;
    return 0;
}

std::vector<int> PanelTemplates::All() {
    std::vector<int> ids;
    // The map is sorted by its key, so the ids come out ascending and without duplicates.
    for (const auto& [id, path] : Paths()) ids.push_back(id);
    return ids;
}
