#include "client/ui/rewards/DropItem.h"

#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticItemPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/info/HeroInfoPanel.h"
#include "client/model/EquipVo.h"
#include "client/model/PackageModel.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/popups/BuyBoxInfoPanel.h"
#include "client/ui/popups/BuyPanel.h"
#include "client/ui/popups/EquipInfoPanel.h"
#include "client/ui/rewards/DropItemFlyPanel.h"

#include <algorithm>
#include <iterator>

namespace {
/// A hero that nobody may look at.
constexpr int HiddenHero = 81000043;
constexpr int FirstFigure = 4000036, FigureCount = 99964;

/// Rewards that are no thing of their own: a picture and a name. Titles differ by the player's side in the plane war.
struct Currency {
    int type;
    const char* picture;
    const char* nameKey;
    const char* otherSide = nullptr;
};
constexpr Currency currencies[] = {
    {1, "jinbibi01", "JB0001"},
    {3, "rmb", "xuezhan0038"},
    {4, "rongyu", "xuezhan0036"},
    {10, "ronglianzhi", "diwupi0005"},
    {14, "jingyan", "xuejing0002"},
    {18, "jibanzhi", "dishiwupi0248"},
    {19, "xuejingshi", "dishiwupi0249"},
    {25, "tianfudian", "diwupi0004"},
    {26, "wujinbi01", "diwupi0006"},
    {29, "taozhuangsuipianBig", "diwupi0003"},
    {30, "laxiangbi", "diwupi0007"},
    {32, "shenqisuipian", "diwupi0002"},
    {34, "migongbi", "diwupi0001"},
    {40, "zhenyingbi", "dishipi0170"},
    {41, "icon_wmch_01", "chengjiu0002", "icon_wmch_02"},
    {42, "icon_wmch_03", "chengjiu0002", "icon_wmch_04"},
    {43, "icon_wmch_05", "chengjiu0002", "icon_wmch_06"},
    {44, "icon_wmch_07", "chengjiu0002", "icon_wmch_08"},
    {45, "icon_wmch_10", "chengjiu0002", "icon_wmch_09"},
    {46, "icon_wmch_12", "chengjiu0002", "icon_wmch_13"},
    {47, "icon_wmch_14", "chengjiu0002"},
};

void SetFrame(const Ref<Sprite>& frame, const std::string& name) {
    if (frame) frame->SpriteName(name);
}
}

void DropItem::OnCreate() {
    if (!widget) widget = GetNode()->Get<Widget>();
    OnClick(Bind(this, &DropItem::BtnClick), GetNode());
}

/// Each part keeps its depth in the template as a distance above the cell.
void DropItem::OnStart() {
    if (!widget) return;
    for (Ref<Widget> part :
         std::initializer_list<Ref<Widget>>{icon, txtJie, imgColor, txtName, txtNum, laxiangkuang, equipBg})
        if (part) part->Depth(part->Depth() + widget->Depth());
}

void DropItem::Create(std::string drop, bool) {
    if (groupEft) {
        Tools::ClearTransFormChild(groupEft);
        groupEft->Active(false);
    }
    this->drop = drop;
    Show();
}

bool DropItem::GetLaXiangIdList(int itemId) { return itemId >= FirstFigure && itemId - FirstFigure < FigureCount; }

void DropItem::Show() {
    std::vector<std::string> fields = Text::Split(drop, "|");
    bool readable = fields.size() > 1 && Number::TryInt(fields[0], itemType) && Number::TryInt(fields[1], itemId);
    if (!readable && !drop.empty()) Log::Warning("no reward: " + drop);
    GetNode()->Active(readable);
    if (!readable) return;
    if (laxiangkuang) laxiangkuang->GetNode()->Active(false);
    imgColor->GetNode()->Active(false);
    txtJie->GetNode()->Active(false);

    num = itemId;
    if (fields.size() > 2 && !Number::TryLong(fields[2], num)) num = 0;
    txtNum->SetText(std::to_string(num));
    txtName->TextColor(Color::White());

    switch (itemType) {
        case ResourceType::DROP_COMMONITEM: return ShowItem();
        case ResourceType::DROP_EQUIP: return ShowEquip();
        case ResourceType::DROP_HERO: return ShowHero();
        case ResourceType::DROP_ZHUANGBAN: ShowDecoration(); break;
        default: ShowCurrency();
    }
    SetFrame(equipBg, AITool::GetColorBg(ResourceType::GetResourceRare(itemType)));
}

void DropItem::ShowCurrency() {
    auto currency = std::find_if(std::begin(currencies), std::end(currencies),
                                 [this](const Currency& entry) { return entry.type == itemType; });
    if (currency == std::end(currencies)) return;
    bool otherSide = currency->otherSide && Data().weiMianZhanModel->data->zhenying != 1;
    icon->SetPicture(ResourceManager::instance->GetPublicIcon(otherSide ? currency->otherSide : currency->picture));
    txtName->SetText(Tr(currency->nameKey));
}

void DropItem::ShowItem() {
    Ref<StaticItemVo> row = Tables().staticItemPool->GetStaticDataVo(itemId);
    if (!row) return;
    txtName->SetText(row->name);
    bool isFigure = GetLaXiangIdList(itemId);
    if (isFigure && laxiangkuang) laxiangkuang->GetNode()->Active(true);
    icon->SetPicture(isFigure ? ResourceManager::instance->GetHeroIcon(row->icon)
                              : ResourceManager::instance->GetPublicIcon(row->icon));
    SetFrame(equipBg, AITool::GetColorBg(row->color));
    txtName->TextColor(AITool::GetRareColor(row->color));
}

void DropItem::ShowEquip() {
    if (Ref<StaticEquipVo> row = Tables().staticEquipPool->GetStaticDataVo(itemId)) {
        txtName->SetText(row->name);
        icon->SetPicture(ResourceManager::instance->GetEquipIcon(row->icon));
        txtJie->GetNode()->Active(true);
        txtJie->SetText("R." + std::to_string(row->zhuangdeng));
        SetFrame(equipBg, AITool::GetEquipColorBg(row));
        txtName->TextColor(AITool::GetRareColor(row->color));
        if (row->color > 4 && groupEft) {
            groupEft->Active(true);
            Make("Effects/ICONtexiao/ICONtexiao", groupEft);
        }
    }
    txtNum->GetNode()->Active(num > 1);
}

void DropItem::ShowHero() {
    if (Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(itemId)) {
        txtName->SetText(row->heroName);
        icon->SetPicture(ResourceManager::instance->GetHeroIcon(row->icon));
        static constexpr const char* badges[] = {"c", "b", "a", "s", "ss", "sss"};
        if (row->color >= 1 && row->color <= 6) imgColor->SpriteName(badges[row->color - 1]);
        imgColor->MakePixelPerfect();
        imgColor->GetNode()->Active(itemId != HiddenHero);
        if (row->color >= 3 && row->color <= 5) audioName = "31_ObtainAorSorSS";
        else if (row->color == 6) audioName = "31_ObtainSSS";
        txtName->TextColor(AITool::GetRareColor(row->color));
        SetFrame(equipBg, AITool::GetColorBg(row->color));
    }
    txtNum->GetNode()->Active(num > 1);
}

void DropItem::ShowDecoration() {
    Ref<StaticJiaYuanZhuangBanVo> row = Tables().staticJiaYuanZhuangBanPool->GetStaticDataVo(itemId);
    if (!row) return;
    icon->SetPicture(ResourceManager::instance->GetJiaYuan("ZhuangBan/" + row->icon + "-1"));
    icon->Size(88, 88);
    txtName->SetText(row->desc);
}

void DropItem::BtnClick(Ref<Node>) {
    if (itemType == ResourceType::DROP_COMMONITEM) {
        Ref<StaticItemVo> row = Tables().staticItemPool->GetStaticDataVo(itemId);
        if (!row) return;
        Ref<PackageVo> shown = New<PackageVo>();
        shown->recordId = itemId;
        shown->num = Number::ToInt(static_cast<double>(num));
        if (row->rewards->Count() < 2) {
            if (Ref<BuyPanel> panel = Panels().Open<BuyPanel>(PANEL_ID::BuyPanel)) {
                panel->Create(shown);
                panel->HideUse();
            }
        } else if (Ref<BuyBoxInfoPanel> panel = Panels().Open<BuyBoxInfoPanel>(PANEL_ID::BuyBoxInfoPanel)) {
            panel->Create(shown, false);
            panel->HideUse();
        }
    } else if (itemType == ResourceType::DROP_EQUIP) {
        Ref<StaticEquipVo> row = Tables().staticEquipPool->GetStaticDataVo(itemId);
        if (!row) return;
        Ref<EquipVo> shown = New<EquipVo>();
        shown->attributes = row->atts;
        shown->equipTemlateId = row->id;
        shown->strengLevel = 0;
        if (Ref<EquipInfoPanel> panel = Panels().Open<EquipInfoPanel>(PANEL_ID::EquipInfoPanel))
            panel->Create(shown, true);
    } else if (itemType == ResourceType::DROP_HERO) {
        Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(itemId);
        if (!row || itemId == HiddenHero) return;
        if (Ref<HeroInfoPanel> panel = Panels().Open<HeroInfoPanel>(PANEL_ID::HeroInfoPanel)) panel->Create(row);
    } else if (Ref<BuyPanel> panel = Panels().Open<BuyPanel>(PANEL_ID::BuyPanel2)) {
        panel->Create(drop);
    }
}

void DropItem::ShowFlyEft(Vector3 offset) {
    if (drop.empty()) return;
    if (Ref<DropItemFlyPanel> panel = Panels().Open<DropItemFlyPanel>(PANEL_ID::DropItemFlyPanel))
        panel->Create(drop, icon->GetNode()->WorldPosition(), offset);
}

void DropItem::ShowAudio() {
    if (!audioName.empty()) AudioManager::instance->PlayYinXiao(audioName);
}
