/*
 * Raises a hero by one star in exchange for exactly HeroesNeeded chosen heroes. BtnClick checks
 * the selection and the star limit, then asks about worn equipment and rare heroes. ConfirmOk puts
 * one more question before the last star of a lesser hero. Both ways end in SendRequest, which
 * checks the selection once more because the questions take time.
 */
#include "client/hero/growth/HeroShengXingPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/Any.h"
#include "client/core/TimeLine.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int StarUpEffect = 1;
/// Lets the question before it close.
constexpr float QuestionPause = 0.21f;
}

void HeroShengXingPanel::OnStart() {
    HeroGrowthPage::OnStart();
    OnClick(Bind(this, &HeroShengXingPanel::BtnClick), btnShengJi);
    // Bound to ShowView itself, so any hero report redraws the page, whatever request it answers.
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &HeroShengXingPanel::ShowView));
}

void HeroShengXingPanel::ChangePage(Ref<HeroVo> hero, CallBackFunctionWithInt cb) {
    BeginChoosing();
    ChangeHero(hero, cb);
}

void HeroShengXingPanel::ChangeHero(Ref<HeroVo> hero, CallBackFunctionWithInt cb) {
    nowHero = hero;
    this->cb = cb;
    ShowView({});
}

void HeroShengXingPanel::ShowView(Value) {
    if (!nowHero) return;
    staticHeroVo = nowHero->GetTemplate();
    SelectHero({});
    // Hidden for heroes of the top colour, and also when the hero has no template row.
    txtGouLiang->GetNode()->Active(staticHeroVo && staticHeroVo->color < HeroDefine::ColorSSS);
}

void HeroShengXingPanel::BtnClick(Ref<Node> clicked) {
    // An open request blocks further clicks, so the same heroes are not sent twice.
    if (clicked != btnShengJi || !nowHero || request.IsOpen()) return;
    if (Chosen()->Count() != HeroesNeeded) return Tip(Tr("diqipi0127"));
    if (nowHero->star >= MostStars) return Tip(Tr("diqipi0126"));
    if (AskToUndress()) return;
    ifRareS = Any(Chosen(), [](const Ref<HeroVo>& hero) { return HeroLook::ColorOf(hero) >= HeroDefine::ColorS; });
    if (ifRareS) Confirm(Tr("diqipi0144"), Bind(this, &HeroShengXingPanel::ConfirmOk));
    else ConfirmOk({});
}

/// With the last star, a lesser hero is no material for the best ones any more.
void HeroShengXingPanel::ConfirmOk(Value) {
    // True for a hero with 5 of the 6 stars whose colour is below SSS, as this feed would bring
    // the last one.
    if (nowHero->star == MostStars - 1 && HeroLook::ColorOf(nowHero) < HeroDefine::ColorSSS) {
        // A repeated click during the pause replaces the waiting question instead of adding a
        // second.
        TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &HeroShengXingPanel::AskLastStar));
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &HeroShengXingPanel::AskLastStar), QuestionPause, {},
                                              GetNode());
    } else {
        SendRequest();
    }
}

void HeroShengXingPanel::AskLastStar(Value) {
    Confirm(Tr("peiyang0046"), Bind(this, &HeroShengXingPanel::ConfirmLastStar));
}

void HeroShengXingPanel::ConfirmLastStar(Value) {
    // The callback runs only if the request really went out; a selection changed in the meantime
    // gives no effect.
    if (SendRequest() && cb) cb(StarUpEffect);
}

/// The player may have changed the selection in the pause before a question.
bool HeroShengXingPanel::SendRequest() {
    if (Chosen()->Count() != HeroesNeeded || !GetNode()->Active()) return false;
    request.Open();
    Send<HeroAddStarPacket>(nowHero->index, ChosenIndexes());
    AudioManager::instance->PlayYinXiao("49_ShengXingHero");
    return true;
}

// The arguments are swapped to turn the order round.
int HeroShengXingPanel::SortHero(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::MostStarsFirst(b, a); }

int HeroShengXingPanel::SortHero2(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::CheapestFirst(a, b); }
