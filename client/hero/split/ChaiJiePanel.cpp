/*
 * Previews a split and starts it. ShowView reads the hero afresh from the model, computes each
 * attribute with a grade less, and builds `hero1` and `hero2` as the two outcomes. Split checks
 * the conditions and passes these two to the confirm panel, which sends the request. When the
 * answer comes, OpenResultPanel gives the old `hero1` to the result panel and then redraws for the
 * hero as he is now.
 */
#include "client/hero/split/ChaiJiePanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/config/StaticZhuanShenPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/AnsweredRequest.h"
#include "client/hero/HeroGates.h"
#include "client/hero/split/ChaiJieConfirmPanel.h"
#include "client/hero/split/ChaiJieResultPanel.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/JueXingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"

namespace {
/// An awakened hero keeps the grade that the awakening asked for.
constexpr int AwakenedLeastGrade = 4;
// Each grade and each star adds 15 percent of the hero's own value; the second factor applies to
// the whole sum.
constexpr float GradeShare = 0.15f, CommonFactor = 1.2f;

// Ties the name of an attribute to its fields in both hero classes, so that preview and formula
// share one table. `kind` is matched against the `attLogic` of bond bonuses.
struct Attribute {
    const char* type;
    int kind;
    int StaticHeroVo::*base;
    float StaticHeroVo::*growth;
    int HeroVo::*elixirs;
    int HeroVo::*value;
};
// The names of the fields do not always follow the type: "renxing" takes its base and growth from
// the `sudu` columns.
constexpr Attribute attributes[] = {
    {"liliang", 1, &StaticHeroVo::liliang, &StaticHeroVo::grow_liliang, &HeroVo::addliliang, &HeroVo::liliang},
    {"minjie", 2, &StaticHeroVo::mingjie, &StaticHeroVo::grow_mingjie, &HeroVo::addmingjie, &HeroVo::mingjie},
    {"zhili", 3, &StaticHeroVo::zhili, &StaticHeroVo::grow_zhili, &HeroVo::addzhili, &HeroVo::zhili},
    {"tizhi", 4, &StaticHeroVo::tizi, &StaticHeroVo::grow_tizi, &HeroVo::addtizi, &HeroVo::tizi},
    {"renxing", 38, &StaticHeroVo::sudu, &StaticHeroVo::grow_sudu, &HeroVo::addrenxing, &HeroVo::renxing}};

// Adds up the percentages of every bond level reached. With bondLevel 2, att1 and att2 count while
// att3 and att4 are passed over. An absent list adds nothing but still takes up its level.
double BondPercent(const StaticHeroVo& row, int bondLevel, int kind) {
    double percent = 0;
    int level = 0;
    for (const RefList<AttributeVo>& bonuses : {row.att1, row.att2, row.att3, row.att4}) {
        if (++level > bondLevel || !bonuses) continue;
        for (const Ref<AttributeVo>& bonus : *bonuses)
            if (bonus->attLogic == kind) percent += bonus->attValue;
    }
    return percent;
}

// Builds a separate object, so later changes to the hero do not reach it. That is how the result
// panel can still show the attributes from before the split. Only the fields named here are
// carried over.
Ref<HeroVo> WithGradeLess(const HeroVo& hero) {
    Ref<HeroVo> less = New<HeroVo>();
    for (int HeroVo::*field : {&HeroVo::index, &HeroVo::templateId, &HeroVo::star, &HeroVo::level, &HeroVo::pifuId})
        (*less).*field = hero.*field;
    for (const Attribute& attribute : attributes) (*less).*attribute.value = hero.*attribute.value;
    // A hero at grade 0 stays at 0 here; Split refuses him anyway.
    less->pinjie = std::max(hero.pinjie - 1, 0);
    return less;
}
}

void ChaiJiePanel::OnStart() {
    OnClick(Bind(this, &ChaiJiePanel::BtnClick), btnInfo, btnChaiFen);
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &ChaiJiePanel::OpenResultPanel));
}

void ChaiJiePanel::Create(int index) {
    this->index = index;
    ShowView();
}

void ChaiJiePanel::ShowView() {
    nowHero = Data().heroModel->GetHero(index);
    staticHeroVo = nowHero ? nowHero->GetTemplate() : nullptr;
    // With no hero or no row the last drawing stays, and a null `staticHeroVo` keeps BtnClick from
    // splitting.
    if (!staticHeroVo) return;
    ShowFullArt();
    bgTexture->SetPicture(HeroLook::Background(staticHeroVo));
    txtName->SetText(staticHeroVo->heroName);
    ShowGrades(nowHero->pinjie);

    // Holds nothing but the five computed values, as ShowAttributes reads no other field.
    Ref<HeroVo> predicted = New<HeroVo>();
    for (const Attribute& attribute : attributes)
        (*predicted).*attribute.value =
            Number::ToInt(lowLevelAttValue(attribute.type, (*nowHero).*attribute.value, nowHero, staticHeroVo));
    ShowAttributes(nowHero, predicted);

    hero1 = WithGradeLess(*nowHero);
    hero2 = FreshCopy(nowHero->templateId);
    // The preview gives the copy the same skin as the hero.
    hero2->pifuId = nowHero->pifuId;
    heroInfo->CreateHeroVo(nowHero);
    heroNow->CreateHeroVo(nowHero);
    heroResult1->CreateHeroVo(hero1);
    heroResult2->CreateHeroVo(hero2);
    HeroLook::Darken(btnChaiFen, nowHero->pinjie < AwakenedLeastGrade);
}

void ChaiJiePanel::ShowFullArt() {
    int templateId = nowHero->templateId;
    Ref<StaticJueXingVo> awakening = Tables().staticJueXingPool->GetStaticDataVo(templateId);
    // Skin 0 is used unless the hero has an awakening row and is in fact awakened.
    int skin = awakening && HeroGates::IsAwakened(templateId) ? awakening->skinId : 0;
    heroFull->SetPicture(
        ResourceManager::instance->GetHeroFull(Tables().staticPiFuPool->IconOf(templateId, skin) + "full"));
    heroFull->MakePixelPerfect();
}

/// A grade is worth a share of the hero's own value. The order of the steps decides how the result rounds.
float ChaiJiePanel::lowLevelAttValue(std::string type, int total, Ref<HeroVo> nowHero, Ref<StaticHeroVo> staticHeroVo) {
    // An unknown type leaves both at 0, so nothing is subtracted and `total` comes back apart from
    // rounding.
    float own = 0;
    double bond = 0;
    for (const Attribute& attribute : attributes) {
        if (type != attribute.type) continue;
        float grown = static_cast<float>((*staticHeroVo).*attribute.base) +
                      (*staticHeroVo).*attribute.growth * static_cast<float>(nowHero->level);
        own = static_cast<float>((*nowHero).*attribute.elixirs) + grown;
        bond = BondPercent(*staticHeroVo, nowHero->jibanLevel, attribute.kind);
    }
    Ref<StaticZhuanShenVo> rebirth = Tables().staticZhuanShenPool->GetStaticDataVo(StageRules::Rebirths());
    // The bonus of the rebirths is a percentage: a `shuxing` of 20 multiplies by 1.2, a missing
    // row by 1.
    own *= static_cast<float>(rebirth ? rebirth->shuxing : 0) / 100 + 1;

    // With own 1000, grade 5 and star 5 there are 10 steps: now is 2500 and then is 2350. A total
    // of 3600 without bond becomes 3600 / 1.2 - 2500 + 2350 = 2850, times 1.2 = 3420.
    int steps = nowHero->pinjie + nowHero->star;
    float now = own * (static_cast<float>(steps) * GradeShare + 1);
    float then = own * (static_cast<float>(steps - 1) * GradeShare + 1);
    float bondFactor = static_cast<float>(bond) / 100 + 1;
    // The bond and common factors are divided out of `total` before the step is exchanged and put
    // back afterwards. Parts of the total that the formula does not know are kept that way.
    return bondFactor * ((static_cast<float>(total) / bondFactor / CommonFactor - now + then) * CommonFactor);
}

void ChaiJiePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) Panels().Create(PANEL_ID::ChaiJieRulePanel);
    else if (clicked == btnChaiFen && staticHeroVo) Split();
}

void ChaiJiePanel::Split() {
    // A hero not yet awakened is also refused while `jueXingModel` names his template. The grade
    // check comes last, so the more specific message wins.
    bool awakened = HeroGates::IsAwakened(nowHero->templateId);
    if (awakened && nowHero->pinjie < AwakenedLeastGrade) Tip(Tr("dishipi0163"));
    else if (!awakened && Data().jueXingModel->id == nowHero->templateId) Tip(Tr("dishiwupi0014"));
    else if (nowHero->pinjie < 1) Tip(Tr("dishipi0164"));
    else if (auto question = Panels().Open<ChaiJieConfirmPanel>()) question->Create(hero1, hero2, staticHeroVo);
}

void ChaiJiePanel::OpenResultPanel(Value message) {
    // Hero info also comes for other reasons, so only the answer to a split opens the result. This
    // must happen before ShowView, which replaces `hero1` with a new prediction.
    if (hero1 && AnsweredRequest(message) == Opcodes::REQUEST_HERO_JIANGJIE)
        if (auto result = Panels().Open<ChaiJieResultPanel>()) result->Create(hero1);
    ShowView();
}
