/*
 * Draws a chat message with head, title, name line, text and bubble, turned to the right for the
 * player's own. ShowView redraws it all from chatVo, and optional parts are switched off as well
 * as on, since the view may have held another message before. Later steps measure what earlier
 * ones set: the name line is built from the parts that are active, and the bubble from the widths
 * of line and text.
 */
#include "client/social/chat/ChatBarView.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/core/constants/ChatDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/PlatConfig.h"
#include "client/prelude.h"
#include "client/social/PlayerLook.h"
#include "client/social/chat/ChatDescSorter.h"
#include "client/ui/UITool.h"

namespace {
/// What the bubble has beside its text.
constexpr int BubbleRim = 51;
constexpr int WidestBubbleContent = 480;
constexpr Color TextColor = Color::Bytes(255, 253, 218);
/// The marks of higher counts shine all the time.
constexpr int LastFlashingRebirth = 2;

// Server 0 is the player's own. Other ids are looked up in the downloaded list, and the result is
// none if there is no list or no match, so callers must test it.
Ref<StaticServerListVo> ServerOf(int serverId) {
    if (serverId == 0) return GameMain::instance->serverVo;
    Ref<StaticServerListVo> found;
    if (Ref<StaticServerListPool> servers = StaticServerListPool::downloaded)
        for (const Ref<StaticServerListVo>& server : *servers->datapool)
            if (server->serverId == serverId) found = server;
    return found;
}

void ShowSprite(const Ref<Sprite>& sprite, const std::string& name) {
    sprite->SpriteName(name);
    sprite->MakePixelPerfect();
}
}

void ChatBarView::OnStart() {
    listening.Add(GameEventTypeDefine::ShowZhuanShengEft, Bind(this, &ChatBarView::ShowZhuanShengEft));
}

bool ChatBarView::IsOwn(Ref<ChatVo> message) {
    return message->serverId == 0 && message->roleName == Data().roleVo->roleName;
}

void ChatBarView::Create(Ref<ChatVo> message) {
    chatVo = message;
    ShowView();
}

void ChatBarView::ShowView() {
    bool own = IsOwn(chatVo);
    ShowHead();
    ShowTitle();
    ShowName(own);
    float nameWidth = LineUpName(own);
    ShowText(own);
    ShowBubble(own, std::max(nameWidth, desc->size.x));
}

void ChatBarView::ShowHead() {
    PlayerLook::ShowHead(imgHead, chatVo->templateId);
    Ref<ZuDuiRoleVo> leader = Data().zuDuiModel->junTuanInfoVo->GetLeader();
    objTeamLeader->Active(chatVo->chanel == ChatDefine::GROUP_CHANEL && leader && leader->name == chatVo->roleName);

    // This stands before the early return, so that a sender with a count of 0 does not keep the
    // shine of the previous one.
    Tools::ClearTransFormChild(zhuanshengTex->GetNode());
    zhuanshengTex->GetNode()->Active(chatVo->zhuansheng != 0);
    if (chatVo->zhuansheng == 0) return;
    zhuanshengTex->SetPicture(
        ResourceManager::instance->GetPicRes("ZhuanSheng/" + Number::ToText(chatVo->zhuansheng) + "Z"));
    if (chatVo->zhuansheng > LastFlashingRebirth) Shine();
}

void ChatBarView::ShowZhuanShengEft(Value message) {
    // The event reaches all listening views, and just the one that shows this very message may
    // shine.
    if (!GetNode()->ActiveInTree() || message.As<ChatVo>() != chatVo) return;
    // Without this a repeated event would lay a second effect over the first.
    Tools::ClearTransFormChild(zhuanshengTex->GetNode());
    Shine();
}

void ChatBarView::Shine() {
    Ref<Node> effect =
        Make("Effects/zhuansheng/" + Number::ToText(chatVo->zhuansheng) + "ZX", zhuanshengTex->GetNode());
    if (!effect) return;
    for (const Ref<Widget>& part : *effect->GetBelow<Widget>()) part->Depth(zhuanshengTex->Depth() + 1);
}

void ChatBarView::ShowTitle() {
    Ref<StaticTitleVo> title = Tables().staticTitlePool->GetStaticDataVo(chatVo->chId);
    imgBg->SpriteName(title ? title->duihuakuangIcon : "neiceyongshi-kuang");
    ShowSprite(imgBgIconZX, title ? title->duihuakuangIconZX : "kong");
    ShowSprite(imgBgIconYX, title ? title->duihuakuangIconYX : "kong");
    ShowSprite(imgBgIconYS, title ? title->duihuakuangIconYS : "kong");
    // An empty name stands for no title as well as for a title without a level plate, and hides
    // the plate in either case.
    std::string crystal = title ? title->GetWeiMianBG() : "";
    imgTitle->GetNode()->Active(static_cast<bool>(title));
    imgTitleLevelBg->GetNode()->Active(!crystal.empty());
    titleLevelRoom->GetNode()->Active(!crystal.empty());
    if (!title) return;

    imgTitle->SetPicture(ResourceManager::instance->GetChengJiu(title->icon + "1"));
    imgTitle->MakePixelPerfect();
    int line = titleContainer->Height();
    // Too tall a title shrinks to the line and keeps its proportions: 200 by 60 in a line of 30
    // becomes 200 * 30 / 60 = 100 by 30. Smaller ones are not enlarged.
    if (imgTitle->Height() > line) imgTitle->Size(imgTitle->Width() * line / imgTitle->Height(), line);
    if (crystal.empty()) return;
    imgTitleLevelBg->SpriteName(crystal);
    txtTitleLevel->SetFont(
        Cast<Font>(ResourceManager::instance->StartLoadResource("Fonts/" + title->GetWeiMianFont())));
    txtTitleLevel->SetText(Number::ToText(chatVo->chengHaoLevel));
    Ref<Node> plate = imgTitleLevelBg->GetNode();
    // The plate is placed by the title's final width, so this must come after the shrinking; a
    // width of 100 gives x = 87.5.
    plate->Position({static_cast<float>(imgTitle->Width()) - 12.5f, plate->Position().y});
}

void ChatBarView::ShowName(bool own) {
    std::string name = Literal(chatVo->roleName);
    // The colour tags stay outside Literal, so that they work as markup while the names are shown
    // as written.
    if (chatVo->chanel == ChatDefine::GROUP_CHANEL) name += "[ffeb41]<" + Literal(chatVo->teamName) + ">[-]";
    txtName->SetText(name);

    Ref<StaticServerListVo> server = ServerOf(chatVo->serverId);
    bool tagged = !own && server && chatVo->chanel == ChatDefine::WORLD && PlatConfig::IsOversea();
    txtServer->GetNode()->Active(tagged);
    // A server name of "S12-North" gives [S12]; without a hyphen, find returns npos and substr
    // keeps the whole name.
    if (tagged) txtServer->SetText("[" + server->serverName.substr(0, server->serverName.find('-')) + "]");

    bool addressed = own && !chatVo->targetName.empty();
    txtSiLiao->GetNode()->Active(addressed);
    if (addressed) txtSiLiao->SetText(Tr("diqipi0087", Literal(chatVo->targetName)));
    // IsTeamMate compares names alone, so the server must be checked here to keep out namesakes
    // from other servers.
    objTeamMember->GetNode()->Active(!own && chatVo->serverId == 0 && PlayerLook::IsTeamMate(chatVo->roleName));

    std::string side = GetWeiMianIcon(server);
    imgZhenYing->GetNode()->Active(!side.empty());
    if (side.empty()) imgZhenYing->Width(0);
    else ShowSprite(imgZhenYing, side);
}

std::string ChatBarView::GetWeiMianIcon(Ref<StaticServerListVo> server) {
    Ref<WeiMianZhanModel> war = Data().weiMianZhanModel;
    int64_t sinceStart = Data().GetServerTime() - war->day1Time;
    // Both ends are excluded: with endTime1 at 100 and endTime at 500, the mark can show from 101
    // to 499.
    if (!server || sinceStart <= war->endTime1 || sinceStart >= war->endTime) return "";
    return server->zhenying == 1 ? "img_biaoshi_liaotiantq" : server->zhenying == 2 ? "img_biaoshi_liaotianfl" : "";
}

float ChatBarView::LineUpName(bool own) {
    RefList<Widget> line = NewList();
    auto add = [&](std::initializer_list<Ref<Widget>> parts) {
        for (const Ref<Widget>& part : parts)
            if (part->GetNode()->Active()) line->Add(part);
    };
    if (own) add({imgZhenYing, txtName, titleLevelRoom, imgTitle, txtSiLiao});
    else add({imgTitle, titleLevelRoom, txtName, txtServer, objTeamMember, imgZhenYing});
    constexpr float Gap = 6;
    return own ? UITool::SetWidgetRight(titleContainer, line, Gap) : UITool::SetWidgetLeft(titleContainer, line, Gap);
}

void ChatBarView::ShowText(bool own) {
    Tools::ClearTransFormChild(descContainer);
    desc = Make<ChatDescSorter>(descContainer);
    desc->pivot = own ? Pivot::Right : Pivot::Left;
    desc->color = TextColor;
    desc->AddLabels(chatVo);
    desc->Initialize();
    if (desc->size.y <= HighestText) return;
    Ref<Node> lines = desc->containerInside->GetNode();
    // Raising the lines by half the limit centres the part that is kept: for a limit of 100, the
    // stretch from 0 to -100 comes to lie between 50 and -50.
    lines->Position({lines->Position().x, HighestText / 2.0f});
    for (int i = 0; i < lines->ChildCount(); ++i) {
        Ref<Widget> piece = lines->Child(i)->Get<Widget>();
        // The lower edge is measured within the container. With a limit of 100, a piece centred at
        // -90 and 24 high ends at -102 and is hidden whole; one centred at -80 ends at -92 and
        // stays.
        float lowerEdge = lines->Child(i)->Position().y + piece->Middle().y - static_cast<float>(piece->Height()) / 2;
        if (lowerEdge < -HighestText) lines->Child(i)->Active(false);
    }
}

void ChatBarView::ShowBubble(bool own, float contentWidth) {
    // Content of 300 gives 351, and from 480 on the bubble stays at 531. The width is read back
    // below for the ornaments, so it must be set first.
    imgBg->Width(std::min(Number::ToInt(contentWidth), WidestBubbleContent) + BubbleRim);
    float width = static_cast<float>(imgBg->Width()), height = static_cast<float>(imgBg->Height());
    // Own messages flip the ornaments and their x offsets: at a width of 351, imgBgIconYX sits at
    // +351 for others and at -351 for the player.
    float side = own ? -1 : 1;
    auto place = [&](const Ref<Sprite>& ornament, float x, float y) {
        ornament->GetNode()->Scale({side, 1, 1});
        ornament->GetNode()->Position(imgBg->GetNode()->Position() + Vector3(side * x, y));
    };
    place(imgBgIconZX, 9, -11.6f);
    place(imgBgIconYX, width, -10.7f);
    place(imgBgIconYS, width + 2, height + 42);
}
