/*
 * Shows one VIP level at a time with its privileges and two gift packs, next to the player's own
 * level and progress. vipVo is the player's level, derived from the recharge total, whereas
 * currentShowVipLevel is the page being browsed, and the two may differ. Server messages and the
 * arrows both lead to RefreshUI, which renews the model and vipVo before the Show methods read
 * them. Claims and purchases compare the two levels before anything is sent.
 */
#include "client/shop/recharge/VipPanel.h"

#include "client/config/StaticVipPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/core/forms/VipTool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr Color Lacking{1, 0.4588235f, 0.5333334f}, Enough{0.3317073f, 1, 0.8156863f};

// Ties a label of the panel to its text key and to the number in the VIP row. Member pointers let
// one loop in ShowPrivileges fill them all, so another privilege takes just another entry in the
// table below.
struct Privilege {
    Ref<Label> VipPanel::*label;
    const char* key;
    int StaticVipVo::*value;
};

constexpr Privilege privileges[] = {
    {&VipPanel::Label1, "dibapi0079", &StaticVipVo::countsQuickBattleEveryDay},
    {&VipPanel::Label2, "dibapi0080", &StaticVipVo::countsTianFuDot},
    {&VipPanel::Label3, "dibapi0081", &StaticVipVo::countsXiLianEquipEveryDay},
    {&VipPanel::Label4, "dibapi0082", &StaticVipVo::discountStore},
    {&VipPanel::Label5, "dibapi0083", &StaticVipVo::StrongCostReduce},
    {&VipPanel::Label6, "dibapi0084", &StaticVipVo::SiLianChouCostReduce},
    {&VipPanel::Label7, "dibapi0085", &StaticVipVo::countsContinuousBattle},
};

std::string LevelName(int level) {
    Ref<StaticVipVo> row = VipTool::GetVipByLevel(level);
    return row ? row->desc : "";
}

void ShowBadge(const Ref<Image>& image, const std::string& name) {
    image->SetPicture(ResourceManager::instance->GetVIP(name));
    image->MakePixelPerfect();
}
}

void VipPanel::OnStart() {
    maxVipLevel = VipTool::GetMaxVipLevel();
    // The panel opens on the player's own level. Later redraws leave the page alone, so a server
    // message does not throw the player back while browsing.
    if (Ref<StaticVipVo> own = VipTool::GetVip(Data().payModel->rmb)) currentShowVipLevel = own->level;
    listening.Add({Opcodes::RESPONSE_CHONGZHI, Opcodes::RESPONSE_ROLE_INFO}, Bind(this, &VipPanel::RefreshUI));
    OnClick(Bind(this, &VipPanel::BtnClick), BtnChongzhi, BtnGet, BtnBuy, leftArrow, rightArrow);
    RefreshUI({});
}

int VipPanel::LevelBeside(int step) {
    const int level = currentShowVipLevel + step;
    // Browsing wraps around at both ends: with a maximum of 10, one step back from 0 gives 10, and
    // one step on from 10 gives 0.
    return level < 0 ? maxVipLevel : level > maxVipLevel ? 0 : level;
}

void VipPanel::RefreshUI(Value) {
    payModel = Data().payModel;
    // A request stays pending until its level appears in the list of received packs, so redraws
    // for other reasons don't free it. The conditions read payModel, which therefore has to be
    // renewed first.
    claiming.Keep([this](int level) { return !payModel->vipReward->Contains(level); });
    buying.Keep([this](int level) { return !payModel->vipBuyReward->Contains(level); });
    vipVo = VipTool::GetVip(payModel->rmb);
    Ref<StaticVipVo> shown = VipTool::GetVipByLevel(currentShowVipLevel);
    // Without a row for the player's total or for the page, the screen stays as it was, because
    // the methods below use both unchecked.
    if (!vipVo || !shown) return;
    ShowOwnLevel();
    ShowPrivileges(shown);
    ShowPacks(shown);
    ShowButtons(shown);
}

void VipPanel::ShowOwnLevel() {
    LabelVip1->SetText(vipVo->desc);
    ShowBadge(imgVIPLevel, vipVo->icon);
    progress->FillAmount(HeroLook::Share(vipVo->level, maxVipLevel));

    // The highest level has no next one, so the upgrade text is hidden and the method ends early.
    Ref<StaticVipVo> next = vipVo->level < maxVipLevel ? VipTool::GetVipByLevel(vipVo->level + 1) : nullptr;
    LabelVipUp->GetNode()->Active(static_cast<bool>(next));
    if (!next) return;
    // Both numbers count from the start of the own level. If it begins at 100, the next at 300 and
    // the total is 150, the player has 50 of 200 and the text names the missing 150.
    const int reached = payModel->rmb - vipVo->rmb, needed = next->rmb - vipVo->rmb;
    LabelVipUp->SetText(
        Tr("dibapi0077", FillMarks("[31fba3]^[-]", {needed - reached}), "[fbf437]" + next->desc + "[-]"));
    imgProgress->FillAmount(HeroLook::Share(reached, needed));
    txtProgress->SetText(OutOf(reached, needed));
}

void VipPanel::ShowPrivileges(Ref<StaticVipVo> shown) {
    LabelVip2->SetText(std::to_string(currentShowVipLevel));
    LabelVip3->SetText(std::to_string(currentShowVipLevel));
    LabelVipLeft->SetText(LevelName(LevelBeside(-1)));
    LabelVipRight->SetText(LevelName(LevelBeside(1)));
    for (const Privilege& privilege : privileges)
        (this->*privilege.label)->SetText(Tr(privilege.key, FillMarks("[31faa3]^[-]", {(*shown).*privilege.value})));
}

void VipPanel::ShowPacks(Ref<StaticVipVo> shown) {
    RewardText::Show(FreeGiftBagList, shown->rewardFree);
    std::vector<std::string> paid = Text::Split(shown->rewardPay, "#");
    // The main item has its own description below, so it is taken out of the list: "a#main#b"
    // becomes "a#b". If it is not among the paid rewards, the list stays whole.
    if (auto main = std::ranges::find(paid, shown->mainItem); main != paid.end()) paid.erase(main);
    RewardText::Show(AdvancedGiftBagList, Text::Join(paid, "#"));
    txtItemDesc->SetText(shown->mainItemDesc);
    ShowBadge(imgVIPGiftIcon, "vip_" + std::to_string(shown->level));
}

void VipPanel::ShowButtons(Ref<StaticVipVo> shown) {
    // This is the balance that diamondCost is compared with. The rmb of payModel is the recharge
    // total, which decides the VIP level.
    const int diamonds = Data().roleVo->rmb;
    const bool reached = vipVo->level >= shown->level, affordable = diamonds >= shown->diamondCost;
    AITool::SetImgGrey(BtnGet, !reached);
    AITool::SetImgGrey(BtnBuy, !reached);
    getRedDot->Active(reached);
    buyRedDot->Active(reached && affordable);
    LabelNumber->SetText(OutOf(diamonds, shown->diamondCost));
    LabelNumber->TextColor(affordable ? Enough : Lacking);
    Offers::ShowEither(payModel->vipReward->Contains(shown->level), YilingQuFree, BtnGet);
    Offers::ShowEither(payModel->vipBuyReward->Contains(shown->level), YilingQuFufei, BtnBuy);
}

void VipPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == BtnChongzhi) {
        Panels().Create(PANEL_ID::ChongZhiPanel);
        return Panels().Destroy(PANEL_ID::VipPanel);
    }
    // The arrows are handled before the rows are checked, so the player can still leave a page
    // that has no row.
    if (clicked == leftArrow || clicked == rightArrow) return Browse(clicked == leftArrow ? -1 : 1);
    Ref<StaticVipVo> shown = VipTool::GetVipByLevel(currentShowVipLevel);
    if (!vipVo || !shown) return;
    if (clicked == BtnGet) ClaimFree(shown);
    else if (clicked == BtnBuy) BuyPack(shown);
}

void VipPanel::Browse(int step) {
    currentShowVipLevel = LevelBeside(step);
    RefreshUI({});
}

void VipPanel::ClaimFree(Ref<StaticVipVo> shown) {
    // The level is tested before TryOpen, so an attempt that ends in a tip leaves no request
    // pending.
    if (vipVo->level < shown->level) Tip(Tr("dijiupi0018", shown->desc));
    else if (claiming.TryOpen(shown->level)) Send<ShouChongPacket>(ShouChongPacket::VIP, shown->level);
}

void VipPanel::BuyPack(Ref<StaticVipVo> shown) {
    // The level is tested before the balance, so a player who lacks both is told about the level.
    if (vipVo->level < shown->level) Tip(Tr("dijiupi0019", shown->desc));
    else if (Data().roleVo->rmb < shown->diamondCost) Tip(Tr("diwupi0107"));
    else if (buying.TryOpen(shown->level)) Send<ShouChongPacket>(ShouChongPacket::VIP_BUY, shown->level);
}
