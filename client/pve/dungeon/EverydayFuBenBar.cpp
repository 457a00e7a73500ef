/*
 * Draws one kind of daily dungeon and handles touches on it. Create unpacks the kind and the
 * callback, and Show redraws from the model, both then and at each dungeon message. A touch on the
 * attempts offers more of them; a touch elsewhere reports the kind to the callback if the dungeon
 * is open today, or tells when it opens.
 */
#include "client/pve/dungeon/EverydayFuBenBar.h"

#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

namespace {
struct Look {
    const char *icon, *background, *name;
    int quality;  // gives the name its colour
};

// Ordered by kind, which starts at 1: kind 5 uses the entry at index 4. A new kind needs its entry
// at the matching place.
constexpr Look Looks[] = {
    {"jinbibi01", "meiri_jbbbg", "fuben0003", 5}, {"jingyan", "meiri_jybg", "fuben0004", 2},
    {"jiban", "meiri_jbbg", "fuben0005", 3},      {"ronglianzhi", "meiri_rlbg", "fuben0002", 6},
    {"yaocao", "meiri_yjbg", "dishiwupi0024", 4}, {"xuejingshi", "meiri_xjbg", "dishiwupi0026", 6},
};
constexpr int ClosedQuality = 1;
constexpr int GuidePanel = static_cast<int>(PANEL_ID::EverydayFuBenPanel);

std::string OpeningDays(int kind) { return Tr("fubenweek" + std::to_string(kind)); }
}

void EverydayFuBenBar::OnStart() {
    DungeonBar::OnStart();
    // Both the whole row and the attempts label lead to ClickBtn, which tells them apart by the
    // node.
    OnClick(Bind(this, &EverydayFuBenBar::ClickBtn), GetNode(), txtTime);
    listening.Add(Opcodes::RESPONSE_FUBEN_HUODONG, Bind(this, &EverydayFuBenBar::Show));
    GuideManager::Instance()->AddGuideBtns(GuidePanel, GetNode());
}

void EverydayFuBenBar::OnDestroy() {
    DungeonBar::OnDestroy();
    // Takes back what OnStart registered, so the guide does not keep a button of a destroyed row.
    GuideManager::Instance()->RemoveGuideBtns(GuidePanel, GetNode());
}

void EverydayFuBenBar::Create(Value data) {
    Ref<List<Value>> entry = data.As<List<Value>>();
    type = entry->At(0).Convert<int>();
    callback = entry->At(1).Get<Callback<void(Value)>>();
    Show({});
}

void EverydayFuBenBar::Show(Value) {
    if (type > 0) {
        buyTime = Data().fubenHuoDongModel->GetBuyTimeByType(type);
        txtTime->SetText(Challenge::AttemptsText(Data().fubenHuoDongModel->GetTimeByType(type)));
    }
    // Has to run before the colours below: it gives the name its usual gradient, which a closed
    // dungeon then replaces.
    ShowLabelAndText(type);
    ifOpen = Data().fubenHuoDongModel->IsOpenToday(type);
    // A closed dungeon is darkened and shows its opening days in place of the attempts.
    Color tint = ifOpen ? Color::White() : Color::Black();
    bgSprite->Tint(tint);
    iconTexture->Tint(tint);
    if (!ifOpen) txtFuBenName->GradientTop(AITool::GetHeroNameColor(ClosedQuality));
    txtTime->GetNode()->Active(ifOpen);
    kaifangwenzi->GetNode()->Active(!ifOpen);
    // The attempts cannot be touched while CheckFuBen(0) holds.
    WidgetTool::SetTappable(txtTime->GetNode(), !GuideManager::Instance()->CheckFuBen(0));
}

void EverydayFuBenBar::ShowLabelAndText(int kind) {
    // Kinds outside 1 to 6 have no entry in the table; the row then keeps the texts and pictures
    // it had.
    if (kind < 1 || kind > std::ssize(Looks)) return;
    const Look& look = Looks[kind - 1];
    bgSprite->SpriteName(look.background);
    txtFuBenName->SetText(Tr(look.name));
    txtFuBenName->GradientTop(AITool::GetHeroNameColor(look.quality));
    kaifangwenzi->SetText(OpeningDays(kind));
    iconTexture->SetPicture(ResourceManager::instance->GetPublicIcon(look.icon));
}

void EverydayFuBenBar::ClickBtn(Ref<Node> clicked) {
    if (clicked == txtTime->GetNode()) OfferAttempts(Bind(this, &EverydayFuBenBar::OnBuyConfirm));
    else if (ifOpen) callback(type);
    else Tip(OpeningDays(type));
}

void EverydayFuBenBar::OnBuyConfirm(Value count) {
    // Plays as soon as the player agrees, without waiting for the server's answer.
    AudioManager::instance->PlayYinXiao("19_BuyTimeSuccess");
    BuyDaily(type, count.Convert<int>());
}
