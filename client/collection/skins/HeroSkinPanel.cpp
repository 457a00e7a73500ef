/*
 * Lays out the looks of one hero and keeps the carousel and the button strip on the same one.
 * `Show` builds a single list of cards and gives it to both, so a button's place matches its
 * card's index. A chosen button springs the carousel to its card, and when a spring ends the card
 * nearest to the middle picks the button. `nowSelectIndex` links the two directions and outlives
 * the redraws that server answers cause.
 */
#include "client/collection/skins/HeroSkinPanel.h"

#include "client/collection/skins/HeroSkinBar.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/hero/OwnHeroes.h"
#include "client/model/HeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr float GlideSeconds = 0.3f;
}

void HeroSkinPanel::SuperAwake() {
    listening.Add({Opcodes::RESPONSE_HERO_PIFU, Opcodes::RESPONSE_ROLE_HERO_INFO},
                  Bind(this, &HeroSkinPanel::OnChanged));
    scroller->SetSpringOnFinished(Bind(this, &HeroSkinPanel::SpringOnFinished));
    selectGroup->callBack = Bind(this, &HeroSkinPanel::CallBackClickCircle);
}

void HeroSkinPanel::Create(Ref<HeroVo> hero) {
    heroVo = hero;
    Show();
}

void HeroSkinPanel::OnChanged(Value) { Show(); }

void HeroSkinPanel::Show() {
    BasePanel::Show();
    if (!heroVo) return;
    // The hero is looked up again before the cards are packed, because each card's list carries
    // this reference.
    heroVo = OwnHeroes::Current(heroVo);
    Ref<List<Value>> cards = Pack(Pack(0, heroVo, -1));
    // The count is taken before the card is added, so it equals the card's place in the list: the
    // own look fills place 0, the first skin gets 1, the second 2.
    for (const Ref<StaticPiFuVo>& skin : *Tables().staticPiFuPool->GetStaticDataVoArr(heroVo->templateId))
        cards->Add(Pack(skin->pifuId, heroVo, cards->Count()));

    ListTool::Refill(scroller, "UI/HeroTuJianPanel/HeroSkinCell", cards);
    ShowSelectView(cards);
}

void HeroSkinPanel::ShowSelectView(Ref<List<Value>> cards) {
    Tools::ClearTransFormChild(BarsGroup->GetNode());
    float width = BarSizeWH.x, count = static_cast<float>(cards->Count());
    BarsGroup->Width(Number::ToInt(width * count));
    RefList<SelectBtn> buttons = NewList();
    for (int i = 0; i < cards->Count(); ++i) {
        // Centres the row on the parent's origin: with a width of 180, three buttons stand at
        // -180, 0 and 180, two at -90 and 90.
        float x = static_cast<float>(i) * width - (count - 1) * width * 0.5f;
        Ref<HeroSkinBar> button = Make<HeroSkinBar>(BarsGroup->GetNode(), {x, 0});
        button->SetIndex(i);
        button->Create(cards->At(i));
        buttons->Add(button);
    }
    // The group must hold the new buttons before the earlier choice is set, since the old ones
    // were cleared above.
    selectGroup->ExitStart(buttons);
    selectGroup->SetIndex(nowSelectIndex);
}

void HeroSkinPanel::CallBackClickCircle(int index) {
    nowSelectIndex = index;
    scroller->SpringToIndex(index, GlideSeconds);
}

void HeroSkinPanel::SpringOnFinished(Value) {
    // The middle of the carousel lies at the world origin, so the length of the world position is
    // the distance from it.
    auto distance = [](const Ref<EndlessScrollerBar>& card) { return card->GetNode()->WorldPosition().Length(); };
    Ref<EndlessScrollerBar> nearest;
    for (const Ref<EndlessScrollerBar>& card : *scroller->bars)
        if (!nearest || distance(card) < distance(nearest)) nearest = card;
    // An empty carousel has no nearest card; the earlier choice then stays.
    if (!nearest) return;
    nowSelectIndex = nearest->index;
    selectGroup->SetIndex(nowSelectIndex);
}
