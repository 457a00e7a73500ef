/*
 * Lists the plane war's titles, lets the player put one on or take it off, and previews the next
 * level. ShowView filters and sorts the title table and packs each title with the preview
 * callback, and each row compares its title with the player's own titles to choose its buttons.
 * Wearing and taking off only send a request; the rows change when the server's answer runs
 * ShowView again.
 */
#include "client/planewar/honours/WeiMianZhanChengHaoPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/ChengHaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/prelude.h"
#include "client/tasks/TaskLook.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int FirstWarGroup = 9;
// These ids are listed even while the player lacks them; other titles appear only once they are
// owned.
constexpr int ShownUnowned[] = {200001, 200002, 200003, 200008, 200009};

bool Owns(const Ref<StaticTitleVo>& title) { return Data().chenghaoModel->Owns(title->id); }

int LevelOf(const Ref<StaticTitleVo>& title) { return Data().chenghaoModel->GetLevel(title->id); }

// All three conditions must hold. In group 9 with fuwuqi 0, the title 200001 is listed for
// everyone, but an id such as 200004 only for its owner. A title of group 8 is left out even if it
// is owned, and a fuwuqi other than 0 has to equal the player's own zhenying.
bool IsListed(const Ref<StaticTitleVo>& title) {
    return title->groupId >= FirstWarGroup && (title->fuwuqi == 0 || title->fuwuqi == PlaneWar::Own()->zhenying) &&
           (Owns(title) || std::ranges::count(ShownUnowned, title->id) > 0);
}

// The level is a parameter and is not looked up here, so that the preview can also draw a level
// the player has not reached.
void ShowLevel(const Ref<StaticTitleVo>& title, int level, const Ref<Sprite>& crystal, const Ref<Label>& number) {
    crystal->SpriteName(title->GetWeiMianBG());
    // Without a font name the label keeps the font it has.
    if (std::string font = title->GetWeiMianFont(); !font.empty())
        number->SetFont(Cast<Font>(ResourceManager::instance->StartLoadResource("Fonts/" + font)));
    number->SetText(std::to_string(level));
}
}

void WeiMianZhanChengHaoBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &WeiMianZhanChengHaoBar::BtnClick), btnShengJiYuLan, btnPeiDai, btnXieXia);
}

void WeiMianZhanChengHaoBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    staticTitleVo = GridRows::At(data, 0).As<StaticTitleVo>();
    cb = GridRows::At(data, 1).Convert<CallBackFunctionWithObject>();
    Show();
}

void WeiMianZhanChengHaoBar::Show() {
    txtDesc->SetText(staticTitleVo->desc);
    TaskLook::ShowTitle(texChengHao, staticTitleVo->icon);
    ShowLevel(staticTitleVo, LevelOf(staticTitleVo), spriteChengHaoLevelBg, txtLevel);
    ShowSample();
    // An owned title offers either wearing or taking off, never both. One that is not owned offers
    // neither and shows the mark instead of its level.
    bool owned = Owns(staticTitleVo), worn = Data().chenghaoModel->nowUseId == staticTitleVo->id;
    btnWeiHuoDe->Active(!owned);
    spriteChengHaoLevelBg->GetNode()->Active(owned);
    txtLevel->GetNode()->Active(owned);
    btnPeiDai->Active(owned && !worn);
    btnXieXia->Active(owned && worn);
}

void WeiMianZhanChengHaoBar::ShowSample() {
    spriteDuiHuaKuang->SpriteName(staticTitleVo->duihuakuangIcon);
    spriteDuiHuaKuang->MakePixelPerfect();
    // The sample uses a second picture named after the first: an icon "a" is shown here as "a1".
    TaskLook::ShowTitle(texChengHao1, staticTitleVo->icon + "1");
    ShowLevel(staticTitleVo, LevelOf(staticTitleVo), spriteChengHaoLevelBg1, txtLevel1);
    txtName->SetText(Literal(Data().roleVo->roleName));
}

void WeiMianZhanChengHaoBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked == btnShengJiYuLan) {
        cb(staticTitleVo);
    } else if (clicked == btnPeiDai) {
        AudioManager::instance->PlayYinXiao("36_TitleWear");
        Send<ChengHaoPacket>(staticTitleVo->id);
    } else if (clicked == btnXieXia) {
        // Taking off uses the same packet as wearing, with 0 in place of a title id.
        Send<ChengHaoPacket>(0);
    }
}

void WeiMianZhanChengHaoPanel::OnStart() {
    // The preview is its own close button: a tap on it hides it again.
    OnClick(Bind(this, &WeiMianZhanChengHaoPanel::BtnClick), groupYuLan);
    groupYuLan->Active(false);
    listening.Add(Opcodes::RESPONSE_CHENGHAO, Bind(this, &WeiMianZhanChengHaoPanel::ShowView));
    ShowView({});
}

void WeiMianZhanChengHaoPanel::ShowView(Value) {
    RefList<StaticTitleVo> titles = NewList();
    for (const Ref<StaticTitleVo>& title : *Tables().staticTitlePool->datapool)
        if (IsListed(title)) titles->Add(title);
    // Sorted before packing, because the rows keep the order in which they are added.
    titles->Sort(SortTitle);
    CallBackFunctionWithObject preview = Bind(this, &WeiMianZhanChengHaoPanel::CallBackYuLan);
    Ref<List<Value>> rows = NewList();
    for (const Ref<StaticTitleVo>& title : *titles) rows->Add(Pack(title, preview));
    ListTool::Refill(scrollView, "UI/WeiMianZhanPanel/WeiMianZhanChengHaoPanel/WeiMianZhanChengHaoBar", rows);
}

int WeiMianZhanChengHaoPanel::SortTitle(Ref<StaticTitleVo> s1, Ref<StaticTitleVo> s2) {
    return Data().chenghaoModel->Compare(s1->id, s2->id);
}

void WeiMianZhanChengHaoPanel::CallBackYuLan(Value title) {
    Ref<StaticTitleVo> row = title.As<StaticTitleVo>();
    int level = LevelOf(row);
    groupYuLan->Active(true);
    TaskLook::ShowTitle(texChengHao, row->icon);
    // At level 0 there is no current level to show, so its crystal is hidden while the other half
    // shows 1. At level 3 the halves show 3 and 4.
    imgLevelBg->GetNode()->Active(level != 0);
    ShowLevel(row, level, imgLevelBg, txtLevel);
    TaskLook::ShowTitle(texChengHao1, row->icon);
    ShowLevel(row, level + 1, imgLevelBg1, txtLevel1);
}

void WeiMianZhanChengHaoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == groupYuLan) groupYuLan->Active(false);
}
