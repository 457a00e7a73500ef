/*
 * Draws three kinds of rows for the records of past wars: a finalist, that finalist's teams, and a
 * war in the history. The first two choose their player through the static nowSelTianQi of the
 * panel, so a change of side becomes visible only when the rows are drawn again. The rows do not
 * fold or select anything themselves; they report taps through the callback packed into their
 * data, and its receiver acts on them.
 */
#include "client/planewar/honours/WeiMianZhanMingRenTangBar.h"

#include "client/arena/wars/WarLook.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/HeroVo.h"
#include "client/model/WeiMianZhanMingRenTangVo.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/honours/WeiMianZhanMingRenTangPanel.h"
#include "client/planewar/teams/Lineup.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

namespace {
Ref<WeiMianZhanMingRenTangRoleVo> FinalistOf(const Ref<WeiMianZhanMingRenTangListVo>& match) {
    return WeiMianZhanMingRenTangPanel::nowSelTianQi ? match->tianQiRoleVo : match->feiLunRoleVo;
}
}

void WeiMianZhanMingRenTangBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &WeiMianZhanMingRenTangBar::BtnClick), btnZhanKai, btnShouQi);
}

void WeiMianZhanMingRenTangBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    cb = GridRows::At(data, 0).Convert<CallBackFunctionWithObject>();
    info = GridRows::At(data, 1).As<WeiMianZhanMingRenTangListVo>();
    bool unfolded = GridRows::At(data, 2).Get<bool>();
    ShowView();
    // Exactly one of the two buttons shows, depending on the state that was packed with the row.
    btnZhanKai->Active(!unfolded);
    btnShouQi->Active(unfolded);
}

void WeiMianZhanMingRenTangBar::ShowView() {
    Ref<WeiMianZhanMingRenTangRoleVo> finalist = FinalistOf(info);
    // A missing finalist or an empty name hides the whole row. This comes before the return, so a
    // reused row does not keep showing its former player.
    GetNode()->Active(finalist && !finalist->roleName.empty());
    if (!finalist) return;
    txtRank->SetText(std::to_string(info->rank));
    txtName->SetText(Literal(finalist->roleName));
    Ref<StaticServerListVo> server = PlaneWar::Server(finalist->serverId);
    txtServer->SetText("(" + (server ? server->serverName : "s" + std::to_string(finalist->serverId)) + ")");
    txtServer->GetNode()->Active(static_cast<bool>(server));
    WarLook::ShowHead(texHead, finalist->templateId);
}

void WeiMianZhanMingRenTangBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    // The argument tells the two taps apart: unfolding passes the match, folding an empty value.
    if (clicked == btnZhanKai) cb(info);
    else if (clicked == btnShouQi) cb(Value());
}

void WeiMianZhanMingRenTangHeroBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    info = data.As<WeiMianZhanMingRenTangListVo>();
    ShowView();
}

void WeiMianZhanMingRenTangHeroBar::ShowView() {
    // The lineup has to be shown first, because the loop below reads the hero of each icon. An
    // icon without a hero passes 0 as its template id.
    Lineup::Of(FinalistOf(info))->Show(duiwu1, duiwu2, duiwu3);
    for (const RefList<HeroIcon>& team : {duiwu1, duiwu2, duiwu3})
        for (const Ref<HeroIcon>& icon : *team) AddJueXingPiFu(icon->heroVo ? icon->heroVo->templateId : 0, icon);
}

void WeiMianZhanMingRenTangHeroBar::AddJueXingPiFu(int tempid, Ref<HeroIcon> heroIcon) {
    // A hero with a row in this table gets its awakened look and the labels are left alone. For
    // the others the labels follow the visibility of the picture, so an icon without a picture
    // shows no stray level.
    if (Tables().staticJueXingPool->GetStaticDataVo(tempid)) return WarLook::ShowAwakened(heroIcon->icon, tempid);
    // An icon may lack either label, hence the test before use.
    for (const Ref<Label>& label : {heroIcon->txtLevel, heroIcon->txtJie})
        if (label) label->GetNode()->Active(heroIcon->icon->GetNode()->Active());
}

void WeiMianZhanMingRenTangHistoryBar::ShowWar(int war, Ref<Label> title, Ref<Label> month) {
    WeiMianZhanModel& model = *PlaneWar::Model();
    // The two lists run in parallel: with indexs 5, 6, 7, war 6 is at place 1 and its time is the
    // second in times. An unknown war, or one without a time, leaves both labels unchanged.
    int place = model.indexs->IndexOf(war);
    if (place < 0 || place >= model.times->Count()) return;
    Ref<MyDateTime> date = MyDateTime::OfServer(model.times->At(place));
    // Both signs come from the translation. If each is "-", a year Y and month 5 give "Y-5-",
    // which is cut to "Y-5" below; a sign that ends in anything else stays.
    std::string text =
        std::to_string(date->_year) + Tr("dishiwupi0080") + std::to_string(date->_month) + Tr("dishiwupi0081");
    // Where the month's sign only separates it from the day, there is nothing left to separate.
    if (text.ends_with('-')) text.pop_back();
    title->SetText(Tr("dishiwupi0133", war));
    month->SetText(text);
}

void WeiMianZhanMingRenTangHistoryBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    ind = GridRows::At(data, 0).Get<int>();
    // The callback is the third entry here, while the finalist's row has it first.
    cb = GridRows::At(data, 2).Convert<CallBackFunctionWithObject>();
    ShowView();
}

// ShowWar gets its labels as arguments, so it can fill a title and month outside this row too.
void WeiMianZhanMingRenTangHistoryBar::ShowView() { ShowWar(ind, txtTitle, txtTime); }

void WeiMianZhanMingRenTangHistoryBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    cb(ind);
}
