/*
 * Turns one reward entry into an icon and answers touches on it. Create stores the entry, Show
 * parses it into type, id and count and sets the parts that the kinds share, then ShowEquip or
 * ShowHero adds what belongs to one kind. The parsed fields stay for BtnClick, which chooses a
 * panel by type. An icon can be filled again, so the widening and the hiding of the count are
 * remembered in fields and taken back on the next fill.
 */
#include "client/ui/rewards/DropItem.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/model/EquipVo.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/popups/BuyBoxInfoPanel.h"
#include "client/ui/popups/BuyPanel.h"
#include "client/ui/popups/EquipInfoPanel.h"
#include "client/ui/rewards/DropItemFlyPanel.h"
#include "client/ui/rewards/Reward.h"
#include "engine/ui/TouchArea.h"

#include <algorithm>
#include <cmath>
#include <iterator>

namespace {
/// A hero that nobody may look at.
constexpr int HiddenHero = 81000043;
// The last id in the range is 4099999, as 4000036 + 99964 = 4100000 is already outside.
constexpr int FirstFigure = 4000036, FigureCount = 99964;

void SetFrame(const Ref<Sprite>& frame, const std::string& name) {
    if (frame) frame->SpriteName(name);
}

/// Icons stand 120 units apart. A name that is wider gets smaller letters, then a second line where it has a
/// space, and then loses its end.
void FitName(const Ref<Label>& label, const std::string& name) {
    constexpr int MaxWidth = 116, Fonts[] = {18, 16, 15};
    label->SetText(name);
    // A hidden label, or one whose overflow is handled in another way, keeps the plain text and
    // its font size.
    if (!label->GetNode()->Active() || label->GetOverflow() != Label::Overflow::Free) return;
    // Starting from 18 on each call gives a reused label its large letters back after a long name.
    // If no size fits, 15 stays for the steps below.
    for (int font : Fonts) {
        label->FontSize(font);
        if (label->Width() <= MaxWidth) return;
    }
    std::string broken = name;
    // Goes from the last space to the first, so the first line keeps as many words as fit: "aa bb
    // cc" tries "aa bb", then "aa". A space at index 0 ends the search, since it would leave an
    // empty line and space - 1 would wrap around.
    for (size_t space = name.rfind(' '); space != name.npos && space > 0; space = name.rfind(' ', space - 1)) {
        label->SetText(name.substr(0, space));
        if (label->Width() > MaxWidth) continue;
        broken[space] = '\n';
        break;
    }
    label->SetText(broken);
    // Also catches a second line that is too wide, which the search above does not measure. It
    // cuts from the whole broken text in every round, so the dots do not pile up, and it stops at
    // a length of 1 even if that is still too wide.
    for (int length = Text::Length(broken) - 1; length > 0 && label->Width() > MaxWidth; --length)
        label->SetText(Text::Sub(broken, 0, length) + "...");
}
}

void DropItem::OnCreate() {
    if (!widget) widget = GetNode()->Get<Widget>();
    OnClick(Bind(this, &DropItem::BtnClick), GetNode());
}

/// Each part keeps its depth in the template as a distance above the cell.
void DropItem::OnStart() {
    if (!widget) return;
    // The sum is written back into the part, so running this twice would add the depth of the cell
    // twice.
    for (Ref<Widget> part :
         std::initializer_list<Ref<Widget>>{icon, txtJie, imgColor, txtName, txtNum, laxiangkuang, equipBg})
        if (part) part->Depth(part->Depth() + widget->Depth());
}

void DropItem::Create(std::string drop, bool) {
    // The effect of the last reward must go before Show runs, because ShowEquip may hang a new one
    // in the same node.
    if (groupEft) {
        Tools::ClearTransFormChild(groupEft);
        groupEft->Active(false);
    }
    this->drop = drop;
    Show();
}

// The first test also keeps the subtraction from overflowing on a very low id.
bool DropItem::GetLaXiangIdList(int itemId) { return itemId >= FirstFigure && itemId - FirstFigure < FigureCount; }

void DropItem::Show() {
    std::optional<Reward> reward = Reward::Parse(drop);
    // An empty entry is a normal way to hide the icon and is not logged.
    if (!reward && !drop.empty()) Log::Warning("no reward: " + drop);
    GetNode()->Active(reward.has_value());
    if (!reward) return;
    itemType = reward->type;
    itemId = reward->id;
    num = reward->count;

    if (laxiangkuang)
        laxiangkuang->GetNode()->Active(itemType == ResourceType::DROP_COMMONITEM && GetLaXiangIdList(itemId));
    // Both parts belong to a single kind and would otherwise stay from the previous reward.
    // ShowHero and ShowEquip switch them on again.
    imgColor->GetNode()->Active(false);
    txtJie->GetNode()->Active(false);
    ShowCount();
    HideCountOfOne();
    FitName(txtName, reward->Name());
    txtName->TextColor(reward->NameColor());
    icon->SetPicture(reward->Icon());
    SetFrame(equipBg, AITool::GetColorBg(reward->Rarity()));

    // Runs after the common frame is set, because ShowEquip replaces that frame with one chosen
    // from the equipment row.
    if (itemType == ResourceType::DROP_EQUIP) ShowEquip();
    else if (itemType == ResourceType::DROP_HERO) ShowHero();
    else if (itemType == ResourceType::DROP_ZHUANGBAN) icon->Size(88, 88);
}

/// Shrunk to the width of the icon, the digits of a long count would be too small to read.
void DropItem::ShowCount() {
    txtNum->SetText(std::to_string(num));
    // Takes off the widening of the last call to get back to the template's width, then measures
    // with the full spare room. With a width of 100 and spareRoom 5 the label is measured at 110.
    const int own = txtNum->Width() - 2 * countOverhang;
    txtNum->Width(own + 2 * spareRoom);
    const int missing = static_cast<int>(std::ceil(txtNum->PrintedSize().x)) - own;
    // Half of what is missing goes to each side, rounded up. If a width of 100 prints at 105.2,
    // then 106 - 100 = 6 are missing, the overhang is 3 and the label becomes 106 wide. A text
    // that fits gives 0, and a very long one stops at spareRoom.
    const int overhang = std::clamp((missing + 1) / 2, 0, spareRoom);
    txtNum->Width(own + 2 * overhang);
    // Moves by the change since the last call, so that repeated fills do not make the count drift.
    txtNum->GetNode()->Position(txtNum->GetNode()->Position() +
                                Vector3(static_cast<float>(overhang - countOverhang), 0));
    countOverhang = overhang;
}

/// One hero or piece of equipment needs no number. The next thing in this icon gets it back, unless the template has
/// none.
void DropItem::HideCountOfOne() {
    const bool single = itemType == ResourceType::DROP_EQUIP || itemType == ResourceType::DROP_HERO;
    Ref<Node> count = txtNum->GetNode();
    if (single && num <= 1) {
        // The old value must be kept: a second hero in a row finds the count already inactive and
        // would otherwise forget that it had been visible.
        hidCount = hidCount || count->Active();
        count->Active(false);
    } else if (single || std::exchange(hidCount, false)) {
        count->Active(true);
    }
}

void DropItem::ShowEquip() {
    Ref<StaticEquipVo> row = Tables().staticEquipPool->GetStaticDataVo(itemId);
    if (!row) return;
    txtJie->GetNode()->Active(true);
    txtJie->SetText("R." + std::to_string(row->zhuangdeng));
    SetFrame(equipBg, AITool::GetEquipColorBg(row));
    if (row->color > 4 && groupEft) {
        groupEft->Active(true);
        Make("Effects/ICONtexiao/ICONtexiao", groupEft);
    }
}

void DropItem::ShowHero() {
    Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(itemId);
    if (!row) return;
    static constexpr const char* badges[] = {"c", "b", "a", "s", "ss", "sss"};
    // Colors 1 to 6 map to indexes 0 to 5, so 4 gives "s". A color outside leaves the sprite as it
    // is and keeps the index within the array.
    if (row->color >= 1 && row->color <= 6) imgColor->SpriteName(badges[row->color - 1]);
    imgColor->MakePixelPerfect();
    imgColor->GetNode()->Active(itemId != HiddenHero);
    // The grades a, s and ss share one sound and sss has its own; c and b set none.
    if (row->color >= 3 && row->color <= 5) audioName = "31_ObtainAorSorSS";
    else if (row->color == 6) audioName = "31_ObtainSSS";
}

void DropItem::BtnClick(Ref<Node>) {
    if (itemType == ResourceType::DROP_COMMONITEM) {
        Ref<StaticItemVo> row = Tables().staticItemPool->GetStaticDataVo(itemId);
        if (!row) return;
        // The panels take a package entry, so one is made up just for showing, with the item id as
        // its record id.
        Ref<PackageVo> shown = New<PackageVo>();
        shown->recordId = itemId;
        shown->num = Number::ToInt(static_cast<double>(num));
        // An item that holds two or more rewards opens the box panel, others the plain one.
        // HideUse is called on both.
        if (row->rewards->Count() < 2) {
            if (Ref<BuyPanel> panel = BuyPanel::About(shown)) panel->HideUse();
        } else if (Ref<BuyBoxInfoPanel> panel = Panels().Open<BuyBoxInfoPanel>()) {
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
        if (Ref<EquipInfoPanel> panel = Panels().Open<EquipInfoPanel>()) panel->Create(shown, true);
    } else if (itemType == ResourceType::DROP_HERO) {
        Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(itemId);
        if (!row || itemId == HiddenHero) return;
        Shortcuts::OpenHero(row);
    } else if (Ref<BuyPanel> panel = Panels().Open<BuyPanel>(PANEL_ID::BuyPanel2)) {
        panel->Create(drop);
    }
}

void DropItem::IgnoreTouches() {
    if (Ref<TouchArea> area = GetNode()->Get<TouchArea>()) area->Enabled(false);
}

void DropItem::ShowFlyEft(Vector3 offset) {
    // Cells of a row that were not filled have an empty entry, so callers may loop over the whole
    // row.
    if (drop.empty()) return;
    if (Ref<DropItemFlyPanel> panel = Panels().Open<DropItemFlyPanel>())
        panel->Create(drop, icon->GetNode()->WorldPosition(), offset);
}

void DropItem::ShowAudio() {
    if (!audioName.empty()) AudioManager::instance->PlayYinXiao(audioName);
}
