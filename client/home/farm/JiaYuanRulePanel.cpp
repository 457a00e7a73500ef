/*
 * Shows, one level per page, the chances of what a field can grow or the pet can bring, as
 * percentages and slices of a ring. One class serves both panels and tells them apart by the panel
 * id. The arrows and the rows of the level list all end in ShowPage, which keeps the page in range
 * and has ShowProgress redraw the chances. A row reports its click through an event that carries
 * its level.
 */
#include "client/home/farm/JiaYuanRulePanel.h"

#include "client/config/CellForms.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanChongWuPool.h"
#include "client/config/StaticJiaYuanNongTianPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/home/Home.h"
#include "client/home/farm/Crop.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/SelfScrollView.h"
#include "engine/assets/Template.h"

// Shared by the rows and the panel's heading, so both name a level alike.
std::string JiaYuanRuleBar::Title(int type, int level) {
    return Tr(type == PET ? "dishiyipi0055" : "dishipi0044", level);
}

void JiaYuanRuleBar::BtnClick(Ref<Node>) { Events().CallEvent(GameEventTypeDefine::SCROLL_BAR_CLICK, level); }

// The positions must match the Pack call in OnStart: first the kind, then the level.
void JiaYuanRuleBar::Create(Value data) {
    type = GridRows::At(data, 0).Convert<int>();
    level = GridRows::At(data, 1).Convert<int>();
    txtLevel->SetText(Title(type, level));
}

void JiaYuanRulePanel::OnStart() {
    OnClick(Bind(this, &JiaYuanRulePanel::BtnClick), btnLeft, btnRight, btnCloseScrollView, txtLevel);
    listening.Add(GameEventTypeDefine::SCROLL_BAR_CLICK, Bind(this, &JiaYuanRulePanel::OnRowClick));
    Ref<Template> row =
        Cast<Template>(ResourceManager::instance->StartLoadResource("UI/JiaYuanPanel/JiaYuanFarmPanel/JiaYuanRuleBar"));
    for (int level = 1; level <= Home::TOP_LEVEL; ++level) scrollView->AddChild(row, Pack(Kind(), level), {0, -1, -1});
    groupScroll->Active(false);
    // The farm opens at the level of its best field, and at 1 if the record lists none.
    int bestField = 1;
    for (int level : *Data().jiaYuanModel->nongtianLevels) bestField = std::max(bestField, level);
    ShowPage(Kind() == JiaYuanRuleBar::PET ? Data().jiaYuanModel->chongwuLevel : bestField);
}

// Any panel id other than the pet's counts as the farm.
int JiaYuanRulePanel::Kind() {
    return panelId == PANEL_ID::JiaYuanPetInfoPanel ? JiaYuanRuleBar::PET : JiaYuanRuleBar::FARM;
}

// The arrows may ask for a page beyond either end, since ShowPage clamps it. Of the two remaining
// buttons, the heading opens the level list and the other closes it.
void JiaYuanRulePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnLeft) ShowPage(nowPage - 1);
    else if (clicked == btnRight) ShowPage(nowPage + 1);
    else groupScroll->Active(clicked != btnCloseScrollView);
}

void JiaYuanRulePanel::OnRowClick(Value level) {
    // An event value that is no int is ignored and leaves the list open.
    if (!level.Is<int>()) return;
    groupScroll->Active(false);
    ShowPage(level.Get<int>());
}

void JiaYuanRulePanel::ShowPage(int page) {
    // A step left from page 1 asks for 0 and stays at 1.
    nowPage = std::clamp(page, 1, Home::TOP_LEVEL);
    AITool::SetImgGrey(btnLeft, nowPage == 1);
    AITool::SetImgGrey(btnRight, nowPage == Home::TOP_LEVEL);
    ShowProgress();
}

// A level that the table lacks gives an empty text.
std::string JiaYuanRulePanel::OddsCell() {
    if (Kind() == JiaYuanRuleBar::PET) {
        Ref<StaticJiaYuanChongWuVo> pet = Tables().staticJiaYuanChongWuPool->GetStaticDataVo(nowPage);
        return pet ? pet->wanderReward : "";
    }
    Ref<StaticJiaYuanNongTianVo> field = Tables().staticJiaYuanNongTianPool->GetStaticDataVo(nowPage);
    return field ? field->reward : "";
}

/// The slices fill counter-clockwise, each from where the one before ends.
void JiaYuanRulePanel::ShowProgress() {
    txtLevel->SetText(JiaYuanRuleBar::Title(Kind(), nowPage));
    std::vector<Odds> entries = Odds::ParseAll(OddsCell());
    float sum = 0, turned = 0;
    // The sum takes in every entry, also those for which there is no label, so the shares refer to
    // the whole table cell.
    for (const Odds& odds : entries) sum += static_cast<float>(odds.weight);
    for (int i = 0; i < std::min(txtPercent->Count(), static_cast<int>(entries.size())); ++i) {
        // Without any weight the share is 0 instead of a division by zero.
        float share = sum > 0 ? static_cast<float>(entries[i].weight) / sum : 0;
        txtPercent->At(i)->SetText(std::to_string(Number::ToInt(share * 100)) + "%");
        imgProgress->At(i)->FillAmount(share);
        imgProgress->At(i)->GetNode()->Rotation(turned);
        // Turning by (1 - share) * -360 ends where share * 360 would, a full turn apart. With
        // weights 30 and 70 the first share is 0.3, and the second slice starts at -252 degrees,
        // which is the same as 108.
        turned += (1 - share) * -360;
    }
}
