/*
 * Fills the shared part of the item popups and carries out the use of an item. ShowItem takes a
 * bag item and sets packageVo and staticVo, which Use and OpenHome rely on; ShowResource takes a
 * reward string and leaves both alone. The number buttons keep nowNum, which Use sends to the
 * server. Items of the home send nothing and open a panel instead.
 */
#include "client/ui/popups/UseItemPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/home/JiaYuanPanel.h"
#include "client/home/house/JiaYuanHousePanel.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/PackageModel.h"
#include "client/model/RoleVo.h"
#include "client/net/EquipPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/DropItem.h"

#include <algorithm>
#include <iterator>

namespace {
constexpr int FirstHomeItem = 4200001;
/// Where the items of the home are used, from `FirstHomeItem` on.
constexpr PANEL_ID homePanels[] = {
    PANEL_ID::JiaYuanFarmPanel, PANEL_ID::JiaYuanHousePanel,    PANEL_ID::JiaYuanFarmPanel,
    PANEL_ID::JiaYuanFarmPanel, PANEL_ID::JiaYuanFarmPanel,     PANEL_ID::JiaYuanFarmPanel,
    PANEL_ID::JiaYuanPetPanel,  PANEL_ID::JiaYuanMonumentPanel, PANEL_ID::JiaYuanShopPanel,
};
// The range follows the length of the table: nine entries cover 4200001 to 4200009. A new panel
// therefore belongs at the end, or the later items shift.
bool IsForHome(int item) {
    return item >= FirstHomeItem && item - FirstHomeItem < static_cast<int>(std::size(homePanels));
}

/// The texts of a reward by its type, and where several share one, by its id (0: any).
struct Resource {
    // An id of 0 matches any item of the type.
    int type, id;
    // When null, the name label keeps what it had.
    const char* name;
    const char* desc;
    const char* rank = nullptr;  // stands in the description
};
// The first match wins, so rows with an id must stand before the row with 0 of the same type. Type
// 41 with id 200007 takes its own row; with an id not listed it falls to the third row of that
// type, which has no name.
constexpr Resource resources[] = {
    {1, 0, "JB0001", "dibapi0004"},
    {3, 0, "xuezhan0038", "dibapi0006"},
    {4, 0, "xuezhan0036", "dibapi0008"},
    {10, 0, "diwupi0005", "dibapi0009"},
    {14, 0, "xuejing0002", "dibapi0005"},
    {18, 0, "dishiwupi0230", "dibapi0007"},
    {19, 0, "xuejing0001", "dibapi0014"},
    {25, 0, "diwupi0004", "dibapi0010"},
    {26, 0, "diwupi0006", "dibapi0003"},
    {29, 0, "diwupi0003", "diwupi0034"},
    {30, 0, "diwupi0007", "dibapi0002"},
    {32, 0, "diwupi0002", "diwupi0110"},
    {34, 0, "diwupi0001", "dibapi0013"},
    {39, 0, nullptr, "dishipi0172"},
    {40, 0, "dishipi0170", "dishipi0171"},
    {41, 200013, "dishiwupi0231", "dishiwupi0233", "1"},
    {41, 200007, "dishiwupi0232", "dishiwupi0233", "1"},
    {41, 0, nullptr, "dishiwupi0233", "1"},
    {42, 200012, "dishiwupi0234", "dishiwupi0233", "2"},
    {42, 200006, "dishiwupi0235", "dishiwupi0233", "2"},
    {42, 0, nullptr, "dishiwupi0233", "2"},
    {43, 200011, "dishiwupi0236", "dishiwupi0233", "3"},
    {43, 200005, "dishiwupi0237", "dishiwupi0233", "3"},
    {43, 0, nullptr, "dishiwupi0233", "3"},
    {44, 200010, "dishiwupi0238", "dishiwupi0233", "4-16"},
    {44, 200004, "dishiwupi0239", "dishiwupi0233", "4-16"},
    {44, 0, nullptr, "dishiwupi0233", "4-16"},
    {45, 200009, "dishiwupi0240", "dishiwupi0233", "17-32"},
    {45, 200003, "dishiwupi0241", "dishiwupi0233", "17-32"},
    {45, 0, nullptr, "dishiwupi0233", "17-32"},
    {46, 200008, "dishiwupi0242", "dishiwupi0244"},
    {46, 200002, "dishiwupi0243", "dishiwupi0244"},
    {46, 0, nullptr, "dishiwupi0244"},
    {47, 0, "dishiwupi0245", "dishiwupi0246"},
};

// Templates may lack these nodes, so a null one is passed over.
void ShowNode(const Ref<Node>& node, bool show) {
    if (node) node->Active(show);
}
}

void UseItemPanel::OnStart() {
    OnClick(Bind(this, &UseItemPanel::BtnClick), btnMax, btnMin, btnSmall, btnBig, btnUse);
    icon->IgnoreTouches();  // it would open this very popup, for one piece that cannot be used
}

// The item must have a row in the item table, since staticVo is used without a check.
// BuyPanel::About tests that before it opens the popup.
void UseItemPanel::ShowItem(Ref<PackageVo> item) {
    packageVo = item;
    maxNum = item->num;
    nowNum = 1;
    staticVo = Tables().staticItemPool->GetStaticDataVo(item->recordId);
    txtDesc->SetText(staticVo->desc);
    txtNum->SetText(std::to_string(maxNum));
    // The entry reads type, id and number, split by bars. The number is fixed at 1, as txtNum
    // already shows how many the player has.
    icon->Create(std::to_string(ResourceType::DROP_COMMONITEM) + "|" + std::to_string(item->recordId) + "|1");
    txtName->SetText(staticVo->name);
    if (txtUseNum) txtUseNum->SetText("1");
    ShowNode(numGroup, staticVo->canUse);
    // An item of the home gets the button even when canUse is false, and then has no number to
    // choose.
    ShowNode(btnUse, staticVo->canUse || IsForHome(item->recordId));
}

void UseItemPanel::HideUse() {
    ShowNode(btnUse, false);
    ShowNode(numGroup, false);
}

// The icon reads the entry first, because the number, type and id used below come from it. A type
// missing from the table still shows icon and number, but leaves both texts as they are.
void UseItemPanel::ShowResource(const std::string& entry) {
    icon->Create(entry);
    txtNum->SetText(std::to_string(icon->num));
    auto known = std::find_if(std::begin(resources), std::end(resources), [this](const Resource& resource) {
        return resource.type == icon->itemType && (resource.id == 0 || resource.id == icon->itemId);
    });
    if (known == std::end(resources)) return;
    txtDesc->SetText(known->rank ? Tr(known->desc, known->rank) : Tr(known->desc));
    if (known->name) txtName->SetText(Tr(known->name));
    if (known->type != ResourceType::DROP_ZHUANGBAN) return;
    // A decoration is named by its own row; without one, the name set above stays.
    if (Ref<StaticJiaYuanZhuangBanVo> row = Tables().staticJiaYuanZhuangBanPool->GetStaticDataVo(icon->itemId))
        txtName->SetText(row->desc);
}

void UseItemPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnUse) return Use();
    if (clicked == btnMax) nowNum = maxNum;
    else if (clicked == btnMin) nowNum = 1;
    else if (clicked == btnSmall) nowNum -= nowNum >= 2;
    else if (clicked == btnBig) nowNum += nowNum < maxNum;
    txtUseNum->SetText(std::to_string(nowNum));
}

// Home items branch off before the level check and the request. A level too low shows a tip and
// keeps the popup open.
void UseItemPanel::Use() {
    if (IsForHome(packageVo->recordId)) return OpenHome();
    if (Data().roleVo->level < staticVo->useLevel) return Tip(Tr("diqipi0157", staticVo->useLevel));
    Send<PackagePacket>(PackagePacket::USE, packageVo->recordId, nowNum);
    // Comes before the popup is destroyed, as an override reads packageVo and nowNum.
    Used();
    Panels().Destroy(intPanelId);
}

void UseItemPanel::OpenHome() {
    // At index 0 nothing is closed or opened, only a tip appears.
    if (Data().jiaYuanModel->jieIndex == 0) return Tip(Tr("dishipi0169"));
    Panels().Destroy(PANEL_ID::PackagePanel);
    if (Ref<JiaYuanPanel> home = Panels().Open<JiaYuanPanel>()) home->Create(0);
    // Item 4200002 gives index 1, the house panel. The index is in range because Use has asked
    // IsForHome.
    PANEL_ID place = homePanels[packageVo->recordId - FirstHomeItem];
    Ref<Node> opened = Panels().Create(place);
    // The house is the one place here that also needs a Create call after opening.
    if (opened && place == PANEL_ID::JiaYuanHousePanel)
        if (Ref<JiaYuanHousePanel> house = opened->Get<JiaYuanHousePanel>()) house->Create(0);
    // Goes last, since packageVo is still read above.
    Panels().Destroy(intPanelId);
}

// Does nothing by default; BuyPanel overrides it to remember a box.
void UseItemPanel::Used() {}
