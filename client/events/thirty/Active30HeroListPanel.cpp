/*
 * Lists the heroes of one group of tasks, three to a row. The panel gets its group through Create
 * and hands the task rows to the scroller, and each bar shares its rows among three cells. A cell
 * joins its task with the hero named by param1 and with the player's progress from active30Model.
 */
#include "client/events/thirty/Active30HeroListPanel.h"

#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/events/thirty/Active30TotalCell.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/Active30Model.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/UITool.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

namespace {
constexpr Color Grey{0.6f, 0.6f, 0.6f, 1}, Green{0.48f, 0.88f, 0.54f, 1};
// Pairs a hero's quality with its background. Any other quality keeps the sprite that is already
// set.
constexpr std::pair<int, const char*> backgrounds[] = {{4, "30ri_33_2"}, {5, "30ri_33_1"}, {6, "30ri_33"}};
}

void Active30HeroListCell::Create(Ref<StaticActive15Vo> row) {
    staticActive15Vo = row;
    // An empty slot and a hero missing from the table both end as null here, and both hide the
    // cell.
    staticHeroVo = row ? Tables().staticHeroPool->GetStaticDataVo(row->param1) : nullptr;
    GetNode()->Active(static_cast<bool>(staticHeroVo));
    if (!staticHeroVo) return;
    active15Vo = Data().active30Model->GetActive(row->id);
    imgHero->SetPicture(ResourceManager::instance->GetHeroFull(staticHeroVo->icon + "full"));
    for (auto [quality, sprite] : backgrounds)
        if (quality == staticHeroVo->color) imgBg->SpriteName(sprite);
    ShowName();
    // A task without a progress entry counts as not reached.
    ShowReached(active15Vo && active15Vo->num >= row->targetNum);
}

void Active30HeroListCell::ShowName() {
    // A target of 0 asks for neither stars nor a grade, so it overrides the type and leaves just
    // the name.
    const int target = staticActive15Vo->targetNum, kind = target == 0 ? 0 : staticActive15Vo->activeType;
    txtName->SetText(staticHeroVo->heroName);
    txtJie->SetText(" " + HeroLook::GradeText(target));
    obj6Xing->GetNode()->Active(kind == Active30TotalCell::SixStars);
    txtJie->GetNode()->Active(kind == Active30TotalCell::Grade);
    // Only the parts that are visible now are centred, so the two Active calls must come first; a
    // hidden mark would otherwise push the name aside.
    RefList<Widget> line = NewList();
    for (const Ref<Widget>& part : std::initializer_list<Ref<Widget>>{txtName, obj6Xing, txtJie})
        if (part->GetNode()->Active()) line->Add(part);
    UITool::SetWidgetCenter(container, line, true, 0);
}

void Active30HeroListCell::ShowReached(bool reached) {
    txtName->TextColor(reached ? Color::White() : Grey);
    txtName->Gradient(reached);
    txtName->GradientTop(AITool::GetHeroNameColor(staticHeroVo->color));
    txtJie->TextColor(reached ? Green : Grey);
    obj6Xing->Tint(reached ? Green : Grey);
    WidgetTool::Light(imgBg, reached);
    // The portrait copies the tint that the background has just got, so this must follow the call
    // to Light.
    imgHero->Tint(imgBg->Tint());
    objYiShouJi->Active(reached);
    objWeiShouJi->Active(!reached);
}

void Active30HeroListBar::Create(Value data) { FillCells<StaticActive15Vo>(data, {cell0, cell1, cell2}); }

void Active30HeroListPanel::Create(Ref<Active30TotalCell> group) {
    staticVo = group;
    Show();
}

void Active30HeroListPanel::Show() {
    constexpr int Columns = 3;
    BasePanel::Show();
    // Show overrides the base's and can therefore run before Create has set a group.
    if (!staticVo) return;
    txtTitle->SetText(staticVo->GetDesc());
    scrollView->Remove();
    GridRows::Add(scrollView, "UI/ActivePanel/Active30Panel/Active30HeroListBar", staticVo->active15Vos, Columns, 0);
    scrollView->Init();
}
