/*
 * Collects the drawing rules that the views of a hero share, as static methods without state. Some
 * write to sprites and nodes handed in by the caller, some turn numbers into texts, and others
 * find pictures through the tables and the resource manager. The rest create figures, effects and
 * art below a given parent. Picture lookups go from the most specific choice to a plain one, so a
 * missing skin or variant still leads to the hero's or skill's own icon name.
 */
#include "client/hero/widgets/HeroLook.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/constants/ZhenYingDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/HeroVo.h"
#include "client/model/SimpleHeroVo.h"
#include "client/prelude.h"
#include "client/ui/effects/DeleteEft.h"
#include "engine/figure/Figure.h"

namespace {
struct Quality {
    const char* letters;
    const char* namePlate;
};
// Indexed by quality minus ColorC, so the order must follow the quality constants from C to SSS,
// and IsQuality must be asked first.
constexpr Quality qualities[] = {{"c", "img_namebg_bai"}, {"b", "img_namebg_lv"},     {"a", "img_namebg_lan"},
                                 {"s", "img_namebg_zi"},  {"ss", "img_namebg_cheng"}, {"sss", "img_namebg_hong"}};

bool IsQuality(int color) { return color >= HeroDefine::ColorC && color <= HeroDefine::ColorSSS; }
}

void HeroLook::ShowStars(RefList<Node> stars, int count) {
    // With 6 stars and a count of 4, indexes 0 to 3 show and 4 and 5 hide. A count of 0 hides them
    // all, and one above 6 shows them all.
    for (int i = 0; i < stars->Count(); ++i) stars->At(i)->Active(i < count);
}

void HeroLook::LightStars(RefList<Sprite> stars, int count) {
    for (int i = 0; i < stars->Count(); ++i) Darken(stars->At(i)->GetNode(), i >= count);
}

void HeroLook::Darken(Ref<Node> button, bool dark) {
    // Only the first sprite found is tinted, and the node must have one.
    button->GetFirstBelow<Sprite>()->Tint(dark ? Color::Black() : Color::White());
}

void HeroLook::ShowQuality(Ref<Sprite> badge, int color) {
    if (IsQuality(color)) badge->SpriteName(qualities[color - HeroDefine::ColorC].letters);
    // The letters differ in width, so the badge takes the size of its sprite again after a change.
    badge->MakePixelPerfect();
}

void HeroLook::ShowNamePlate(Ref<Sprite> plate, int color) {
    if (IsQuality(color)) plate->SpriteName(qualities[color - HeroDefine::ColorC].namePlate);
}

void HeroLook::ShowClass(Ref<Sprite> sign, int type) {
    // The main role's class has a fixed sprite name, and the other types ask AITool; an empty name
    // means there is no sprite.
    const std::string name = type == HeroDefine::TypeMainRole ? "quan" : AITool::GetHeroTypeIcon(type);
    if (!name.empty()) sign->SpriteName(name);
}

float HeroLook::Share(int64_t part, int64_t whole) {
    // 30 of 40 gives 0.75, 50 of 40 is cut to 1, and a negative part gives 0. Testing the whole
    // first avoids a division by zero.
    return whole > 0 ? std::clamp(static_cast<float>(part) / static_cast<float>(whole), 0.0f, 1.0f) : 0;
}

std::string HeroLook::LevelText(int level) { return "Lv." + std::to_string(level); }

std::string HeroLook::GradeText(int grade) { return "+" + std::to_string(grade); }

std::string HeroLook::ClassLine(Ref<StaticHeroVo> row) {
    // English needs a space between the two words; in other languages they are joined directly.
    const char* gap = GameMain::instance->nowLanguage == LanguageDefine::English ? " " : "";
    return row->GetAttackTypeDesc() + gap + row->GetHeroTypeDesc();
}

Ref<Picture> HeroLook::Portrait(Ref<StaticHeroVo> row, int pifuId) {
    // Skin id 0 means no skin and skips the lookup.
    Ref<StaticPiFuVo> skin = pifuId != 0 ? Tables().staticPiFuPool->GetStaticDataVo(pifuId, row->templeteId) : nullptr;
    Ref<StaticHeroVo> dressed = skin ? Tables().staticHeroPool->GetStaticDataVo(skin->templateId) : nullptr;
    // A skin whose template has a hero row takes that row's icon, a skin without such a row its
    // own icon, and a hero without a skin the icon of the given row.
    return ResourceManager::instance->GetHeroIcon(dressed ? dressed->icon : skin ? skin->icon : row->icon);
}

Ref<Picture> HeroLook::SkillIcon(Ref<StaticSkillVo> skill, int heroType) {
    std::string icon = skill->icon;
    if (skill->chufaType == 0 && heroType == HeroDefine::TypeSupport) icon += "_1";
    if (skill->chufaType == 0 && heroType == HeroDefine::TypeDefence) icon += "_3";
    // A variant need not exist for each skill. For a support hero "12" becomes "12_1", and if that
    // picture is missing the name goes back to "12".
    if (!ResourceManager::instance->HasResource("PicRes/skillIcon/" + icon)) icon = skill->icon;
    return ResourceManager::instance->GetSkillIcon(icon);
}

Ref<Picture> HeroLook::Background(Ref<StaticHeroVo> row) {
    // The main role is drawn on the background of RenZu, whatever race its row holds.
    int race = row->templeteId == HeroDefine::MainRole ? ZhenYingDefine::RenZu : row->zhongzu;
    return ResourceManager::instance->GetBigPic(ZhenYingDefine::GetZhongZuBg(race));
}

int HeroLook::ColorOf(Ref<HeroVo> hero) { return ColorOf(hero->templateId); }

int HeroLook::ColorOf(int templateId) {
    Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(templateId);
    return row ? row->color : 0;
}

// Wraps the numbers in a summary, so the icon shows stars and grade but no level and no skin.
void HeroLook::ShowTemplate(Ref<HeroIcon> icon, int templateId, int star, int grade) {
    Ref<SimpleHeroVo> summary = New<SimpleHeroVo>();
    summary->templateId = templateId;
    summary->star = star;
    summary->pinjie = grade;
    icon->CreateRankIcon(summary);
}

Ref<SpineHeroView> HeroLook::MakeFigure(Ref<Node> parent, int templateId, int pifuId, int depth) {
    Ref<SpineHeroView> view = Make<SpineHeroView>(parent);
    view->Create(templateId, -1, pifuId);
    view->ChangeRanderQ(depth);
    return view;
}

void HeroLook::PlayEffect(std::string path, Ref<Node> parent, float seconds) {
    if (Ref<Node> effect = Make(path, parent)) effect->GetOrAdd<DeleteEft>()->deleteTime = seconds;
}

Ref<Figure> HeroLook::MakeBigArt(Ref<Node> parent, Ref<StaticHeroVo> row) {
    Ref<Node> art = Make(SpineHeroView::LargeFigurePath(row->icon), parent);
    // The art may fail to load or contain no figure; both cases return none.
    Ref<Figure> figure = art ? art->GetFirstBelow<Figure>() : nullptr;
    if (figure) figure->Play("animation", true);
    return figure;
}
