/*
 * Draws the tiles of the figure hall and keeps them in step with the server's messages. A bar
 * passes one row to each of its cells; the cell looks up the hero, draws picture and quality, and
 * leaves what depends on the player's progress to ShowState(). Later figure messages redraw a tile
 * unless they name another figure first, and a tap hands the row to the detail panel.
 */
#include "client/expedition/figures/LaXiangBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/expedition/figures/FigureHall.h"
#include "client/expedition/figures/LaXiangInfoPanel.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/LaXiangModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/lists/GridRows.h"

namespace {
constexpr Color Unlit{0.7f, 0.7f, 0.7f, 1};
constexpr Color GradeColor{0.27058825f, 0.9529412f, 1, 1};
constexpr int LastStageWithoutMark = 600;
/// From quality S on.
constexpr const char* frames[] = {"laxiang_zi", "laxiang_cheng", "laxiang_hong"};

bool IsRare(int color) { return color >= HeroDefine::ColorS && color <= HeroDefine::ColorSSS; }

// Looks at the first entry of the list alone. A message with no list or an empty one counts as
// relevant, which is how the empty value from Create() gets the tile drawn.
bool IsAboutAnother(const Value& message, int id) {
    Ref<Json> keys = message.As<Json>();
    Ref<Json> figures = keys && keys->Has("laxiangs") ? keys->At("laxiangs") : nullptr;
    return figures && figures->Count() > 0 && figures->At(0)->Int("id") != id;
}
}

void LaXiangCell::OnStart() {
    OnClick(Bind(this, &LaXiangCell::BtnClick), GetNode());
    listening.Add(Opcodes::RESPONSE_LAXIANG, Bind(this, &LaXiangCell::Show));
}

void LaXiangCell::Create(Ref<StaticLaXiangVo> row) {
    staticVo = row;
    staticHeroVo = row ? Tables().staticHeroPool->GetStaticDataVo(row->templateId) : nullptr;
    GetNode()->Active(static_cast<bool>(staticHeroVo));
    Show({});
}

void LaXiangCell::Show(Value message) {
    // The hero is tested first because a tile without one may have no staticVo either, yet it goes
    // on listening.
    if (!staticHeroVo || IsAboutAnother(message, staticVo->templateId)) return;
    imgIcon->SetPicture(ResourceManager::instance->GetHeroFull(staticHeroVo->icon + "full"));
    HeroLook::ShowQuality(imgColor, staticHeroVo->color);
    // IsRare() must hold here, since the index counts from ColorS: that quality gives frames[0].
    if (IsRare(staticHeroVo->color)) imgColorBg->SpriteName(frames[staticHeroVo->color - HeroDefine::ColorS]);
    ShowState();
}

void LaXiangCell::ShowState() {
    laxiangVo = FigureHall::StateOf(staticVo);
    bool active = laxiangVo && laxiangVo->open;
    for (const Ref<Widget>& part : std::initializer_list<Ref<Widget>>{imgIcon, imgColor, imgColorBg})
        WidgetTool::Light(part, active);
    // active is true only with a laxiangVo, so its fields may be read behind it.
    WidgetTool::Light(imgJiaCheng, active && (laxiangVo->jie6 || laxiangVo->star6));
    imgPt->Active(FigureHall::CanBreakThrough(staticVo));
    // The mark needs a stage above the limit: at 600 it stays hidden, at 601 it can appear.
    imgKeJiHuo->Active(FigureHall::CanActivate(staticVo) && IsRare(staticHeroVo->color) &&
                       Data().fubenModel->guajiLevel > LastStageWithoutMark);
    txtJie->SetText(HeroLook::GradeText(active ? laxiangVo->jie : 0));
    txtJie->TextColor(active ? GradeColor : Unlit);
    txtLevel->SetText(HeroLook::LevelText(active ? laxiangVo->level : 0));
    txtLevel->TextColor(active ? Color::White() : Unlit);
    txtLevel->Gradient(active);
}

void LaXiangCell::BtnClick(Ref<Node>) {
    if (auto panel = Panels().Open<LaXiangInfoPanel>()) panel->Create(staticVo);
}

void LaXiangBar::Create(Value rows) {
    EndlessScrollerBar::Create(rows);
    arr = rows;
    for (int i = 0; i < cells->Count(); ++i) cells->At(i)->Create(GridRows::At(rows, i).As<StaticLaXiangVo>());
}
