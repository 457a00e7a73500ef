/*
 * Draws one look of a hero as a carousel card and turns its buttons into wear, buy and pay
 * requests. `Create` unpacks the card's list and calls `Show`, which hides the optional parts and
 * then fills in the figure, the chat sample and the offer. `OnFrame` resizes the card by its
 * distance from the middle while the carousel moves. The fields are overwritten when the card gets
 * other data, so whatever must outlast a redraw has to be carried along, as the skin id is in the
 * buying question.
 */
#include "client/collection/skins/HeroSkinCell.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/PiFuModel.h"
#include "client/model/RoleVo.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"
#include "client/shop/PayTool.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/GridRows.h"

#include <cmath>

namespace {
constexpr int EmptyCard = -1, OwnLook = 0;
constexpr int FigureDepth = 10;
constexpr float Shrinking = 0.1f, ShrinkingDistance = 550;
constexpr float CrossFades = 200;  // from the middle of the screen
constexpr const char* ThirtyDaySkin = "hero000157";

Ref<StaticChongZhiVo> ProductOf(const Ref<StaticPiFuVo>& skin) {
    return Tables().staticChongZhiPool->GetStaticDataVo(skin->chongzhiId);
}
}

void HeroSkinCell::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &HeroSkinCell::ClickBtn), btnUse, btnBuyZuanShi, btnBuyRMB);
}

void HeroSkinCell::OnFrame() {
    // Dividing by the world scale turns the world position into the card's own units, so the
    // distances below hold at whatever size the interface is drawn.
    float fromMiddle = std::abs(GetNode()->WorldPosition().x / GetNode()->WorldScale().x);
    // The card loses a tenth of its size for each 550 units: 275 units away it has scale 0.95, at
    // 550 it has 0.9.
    float scale = 1 - fromMiddle * Shrinking / ShrinkingDistance;
    group->Scale({scale, scale, 1});
    // The cross shrinks faster than the card: 50 units away it has scale 0.75, and from 200 on it
    // is gone. Without the lower bound the scale would turn negative and mirror it.
    float cross = std::max(0.0f, 1 - fromMiddle / CrossFades);
    imgClose->Scale({cross, cross, 1});
}

void HeroSkinCell::Create(Value card) {
    pifuId = GridRows::At(card, 0).Convert<int>();
    heroVo = GridRows::At(card, 1).As<HeroVo>();
    data_index = GridRows::At(card, 2).Convert<int>();
    Show();
}

void HeroSkinCell::Show() {
    group->Active(pifuId != EmptyCard);
    imgClose->Active(pifuId != EmptyCard);
    if (pifuId == EmptyCard) return;
    // A card is used again for other looks, and the own look returns before the chat and the offer
    // are drawn. Parts left on by the former look would stay visible if they were not hidden here.
    for (const Ref<Node>& part : {hdTxtLabel->GetNode(), groupChat, groupBuy, btnUse, imgUsing}) part->Active(false);
    staticVo = pifuId == OwnLook ? nullptr : Tables().staticPiFuPool->GetStaticDataVo(pifuId, heroVo->templateId);
    if (pifuId != OwnLook && !staticVo) return;
    txtName->SetText(staticVo ? staticVo->name : Tr("dishiwupi0040"));
    ShowFigure();
    // The own look needs no purchase, so it counts as owned and gets neither chat sample nor
    // offer.
    if (!staticVo) return ShowWearing(true);
    ShowChat();
    ShowOffer();
}

void HeroSkinCell::ShowFigure() {
    // The figure is kept while hero and skin stay the same, so a redraw after a server answer does
    // not build it again.
    if (heroView && heroView->heroId == heroVo->templateId && heroView->pifuId == pifuId) return;
    if (heroView) heroView->Destroy();
    // A hero without a template gets no figure. The old one is already destroyed by then, so the
    // field must be set to null rather than left as it was.
    bool known = static_cast<bool>(heroVo->GetTemplate());
    heroView = known ? HeroLook::MakeFigure(groupHero, heroVo->templateId, pifuId, FigureDepth) : nullptr;
}

void HeroSkinCell::ShowChat() {
    Ref<StaticTitleVo> title = Tables().staticTitlePool->GetStaticDataVo(staticVo->chenghaoId);
    groupChat->Active(static_cast<bool>(title));
    if (!title) return;
    imgHead->SetPicture(ResourceManager::instance->GetHeroIcon(staticVo->icon));
    imgTitleHe->SetPicture(ResourceManager::instance->GetChengJiu(title->icon + "1"));
    imgTitleHe->MakePixelPerfect();
    Vector3 place = txtHeName->GetNode()->Position();
    // The name begins where the title picture ends: a picture at x -100 that is 80 wide puts it at
    // -20. The width is read after `MakePixelPerfect`, since that call fits it to the new picture.
    place.x = imgTitleHe->GetNode()->Position().x + static_cast<float>(imgTitleHe->Width());
    txtHeName->GetNode()->Position(place);
    txtHeName->SetText(" " + Literal(Data().roleVo->roleName));
    imgBar->SpriteName(title->duihuakuangIcon);
    imgBarZX->SpriteName(title->duihuakuangIconZX);
    imgBarYX->SpriteName(title->duihuakuangIconYX);
    imgBarYS->SpriteName(title->duihuakuangIconYS);
    for (const Ref<Sprite>& corner : {imgBarZX, imgBarYX, imgBarYS}) corner->MakePixelPerfect();
}

void HeroSkinCell::ShowOffer() {
    txtPriceZuanShi->SetText(std::to_string(staticVo->price));
    Ref<StaticChongZhiVo> product = ProductOf(staticVo);
    txtPriceRmb->SetText(product ? product->showPriceStr : "");
    // Without a product there is nothing to hand to `PayTool::StartPay`, so the button for real
    // money is hidden.
    btnBuyRMB->Active(static_cast<bool>(product));

    pifuVo = Data().pifuModel->GetPiFu(staticVo->heroId);
    // `pifuVo` is null when the model holds no skins for this hero; that counts as not owned.
    bool owned = pifuVo && pifuVo->pifus->Contains(pifuId);
    ShowWearing(owned);
    groupBuy->Active(!owned && staticVo->canBuy);
    hdTxtLabel->GetNode()->Active(!pifuVo && !staticVo->canBuy);
    hdTxtLabel->SetText(Tr(staticVo->icon == ThirtyDaySkin ? "fenhang0345" : "diqipi0149"));
}

void HeroSkinCell::ShowWearing(bool owned) {
    // An owned look shows either the mark or the button, never both; one that is not owned shows
    // neither. For the own look the comparison is with id 0.
    bool worn = heroVo->pifuId == pifuId;
    imgUsing->Active(owned && worn);
    btnUse->Active(owned && !worn);
}

void HeroSkinCell::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    Panels().Destroy(PANEL_ID::HeroSkinPanel);
}

void HeroSkinCell::ClickBtn(Ref<Node> clicked) {
    // This check comes first because the requests below name the hero by `index`, and of a hero
    // whom the player lacks only the template id is set.
    if (!Data().heroModel->HaveHero(heroVo->templateId)) Tip(Tr("diwupi0093"));
    else if (clicked == btnUse) Send<HeroPiFuPacket>(pifuId, heroVo->index, HeroPiFuPacket::OPERATE_CHANGE);
    else if (clicked == btnBuyZuanShi) AskToBuy();
    else if (clicked == btnBuyRMB) PayTool::StartPay(ProductOf(staticVo), PayButton::HeroSkinCell);
}

/// The question keeps its skin: a redraw may give this card another one meanwhile.
void HeroSkinCell::AskToBuy() {
    if (Data().roleVo->rmb < staticVo->price) return Tip(Tr("diwupi0107"));
    Confirm(Tr("diqipi0146", staticVo->price), Bind(this, &HeroSkinCell::OnBuyConfirm), pifuId);
}

void HeroSkinCell::OnBuyConfirm(Value skinId) {
    // The argument is the id that `AskToBuy` gave to `Confirm`. Only a call without one falls back
    // to the skin that the card shows now.
    Send<HeroPiFuPacket>(skinId.IsNone() ? pifuId : skinId.Convert<int>(), heroVo->index, HeroPiFuPacket::OPERATE_BUY);
}
