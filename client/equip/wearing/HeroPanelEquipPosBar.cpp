#include "client/equip/wearing/HeroPanelEquipPosBar.h"

#include "client/core/constants/EquipDefine.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
struct Entry {
    int pos;
    const char *selected, *unselected;
};
/// In the strip's order.
constexpr Entry entries[] = {
    {EquipDefine::TOUKUI, "toukui02", "toukui01"},    {EquipDefine::YIFU, "shangyi02", "yifu01"},
    {EquipDefine::JIANBAN, "jianjia02", "jianjia01"}, {EquipDefine::XIEZI, "xiezi02", "xiezi01"},
    {HeroPanelEquipPosBar::All, "all02", "all01"},    {EquipDefine::XIANGLIAN, "xianglian02", "xianglian01"},
    {EquipDefine::JIEZHI, "jiezhi02", "jiezhi01"},    {EquipDefine::ZHUSHOU, "wuqi02", "wuqi01"},
    {EquipDefine::FUSHOU, "fushou02", "fushou01"},
};
constexpr int FirstShown = 3;
constexpr const char* SpacerTemplate = "UI/HeroPanel/New/HeroPanelEquipPosBarEmpty";
}

void HeroPanelEquipPosBar::Fill(Ref<EndlessScrollView> strip) {
    strip->AddChild(SpacerTemplate, Spacer);
    for (const Entry& entry : entries) strip->AddChild("UI/HeroPanel/New/HeroPanelEquipPosBar", entry.pos);
    strip->AddChild(SpacerTemplate, Spacer);
    strip->MoveToIndex(FirstShown);
}

int HeroPanelEquipPosBar::At(Ref<EndlessScrollView> strip, Ref<Node> marker) {
    Ref<EndlessScrollerBar> nearest = ListTool::Nearest(strip, marker);
    return nearest ? Cast<HeroPanelEquipPosBar>(nearest)->pos : Spacer;
}

void HeroPanelEquipPosBar::Select(Ref<EndlessScrollView> strip, int active) {
    for (const Ref<EndlessScrollerBar>& bar : *strip->bars) Cast<HeroPanelEquipPosBar>(bar)->SetSelect(active);
}

void HeroPanelEquipPosBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    pos = data.Convert<int>();
    ShowView({});
}

void HeroPanelEquipPosBar::ShowView(Value) {
    container->Active(pos != Spacer);
    imgSelect->Active(false);
    imgUnSelect->Active(true);
    auto entry = std::ranges::find(entries, pos, &Entry::pos);
    if (entry == std::end(entries)) return;
    const std::string prefix = "img_shaixuanbuwei_";
    imgSprite->SpriteName(prefix + entry->selected);
    imgSpriteNS->SpriteName(prefix + entry->unselected);
}

void HeroPanelEquipPosBar::SetSelect(int active) {
    imgSelect->Active(pos == active);
    imgUnSelect->Active(pos != active);
}
