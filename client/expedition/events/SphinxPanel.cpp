/*
 * Takes a riddle through three panels: the question, an announcement, and the outcome. The answer
 * goes to the server, and when the reply arrives SphinxPanel judges the event's kind and the
 * line's over flag: a reward or an outcome opens the announcement, while a battle closes the
 * riddle. The announcement then leads to the outcome or the battle panel. Leaving the outcome
 * closes the riddle if it is still open.
 */
#include "client/expedition/events/SphinxPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticYuanZhengDaTiPool.h"
#include "client/config/StaticYuanZhengEventPool.h"
#include "client/expedition/map/Expedition.h"
#include "client/expedition/team/YuanZhengHeroCell.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/rewards/DropItem.h"

namespace {
constexpr int RiddleTexts = 4;  // the question and its answers

// A range test, so the outcome kinds have to stay next to each other in Expedition; a kind
// inserted between them would count as an outcome too.
bool IsOutcome(int type) { return type >= Expedition::RiddleEffect && type <= Expedition::RiddleHeroLife; }
bool IsBattle(int type) { return type == Expedition::RiddleGuard || type == Expedition::RiddleBoss; }

/// In the player's language; the server sends Simplified Chinese.
Ref<List<std::string>> TextsOf(const YuanZhengEventVo& riddle) {
    // The order is fixed: ShowRiddle takes entry 0 as the question and entries 1 to 3 as the
    // answers.
    auto texts = New<List<std::string>>(
        std::initializer_list<std::string>{riddle.content, riddle.answer1, riddle.answer2, riddle.answer3});
    LanguageDefine language = GameMain::instance->nowLanguage;
    // For these two languages the received strings themselves are the key to the translated row.
    // The other languages keep the server's text.
    if (language == LanguageDefine::English || language == LanguageDefine::TraditionalChinese)
        return Tables().staticYuanZhengDaTiPool->GetStaticDataVoByStrings(texts, static_cast<int>(language));
    // The texts carry commas as a backslash and a full-width comma; the pair becomes one plain
    // comma.
    for (std::string& text : *texts) text = Text::Replace(text, "\\，", ",");
    return texts;
}
}

void SphinxPanel::OnStart() {
    OnClick(Bind(this, &SphinxPanel::BtnClick), btnAnswer0, btnAnswer1, btnAnswer2);
    listening.Add(Opcodes::RESPONSE_YUANZHENG, Bind(this, &SphinxPanel::Show));
}

void SphinxPanel::Show(Value) {
    // The wait ends and the buttons are freed before LookUp, so they do not stay locked when the
    // event cannot be found.
    answering.Close();
    AllowAnswers(true);
    if (!LookUp()) return;
    ShowRiddle();
    // A riddle that earned its reward keeps the kind Riddle, and only the over flag tells it from
    // one that is still unanswered.
    const bool announced = IsOutcome(Kind()) || (lineVo->over && Kind() == Expedition::Riddle);
    if (IsBattle(Kind()) || (lineVo->over && !announced)) Panels().Destroy(panelId);
    if (Panels().GetPanelById(PANEL_ID::SphinxBuffPanel)) return;  // announced already, before a relink
    if (announced) Open(PANEL_ID::SphinxInfoPanel, pos, line);
}

void SphinxPanel::ShowRiddle() {
    Ref<List<std::string>> texts = TextsOf(*eventVo);
    // With a different number of texts the labels keep what they show, and the At calls below
    // cannot run past the end.
    if (texts->Count() != RiddleTexts) return;
    // Once it is answered, the reward stands in the question's place.
    if (eventVo->content.find('|') == std::string::npos) txtQuestion->SetText(texts->At(0));
    int place = 1;
    for (const Ref<Label>& answer : {txtAnswer0, txtAnswer1, txtAnswer2}) answer->SetText(texts->At(place++));
}

void SphinxPanel::AllowAnswers(bool allowed) {
    for (const Ref<Node>& button : {btnAnswer0, btnAnswer1, btnAnswer2}) WidgetTool::SetTappable(button, allowed);
}

void SphinxPanel::BtnClick(Ref<Node> clicked) {
    // Answers are numbered from 1 for the server although the buttons count from 0: btnAnswer1
    // sends 2.
    Expedition::Ask(YuanZhengPacket::OPERATE_JIEMI, clicked == btnAnswer0 ? 1 : clicked == btnAnswer1 ? 2 : 3);
    AllowAnswers(false);
    // The buttons stay locked until a reply runs Show or this request calls OfferAgain.
    answering.Open(Bind(this, &SphinxPanel::OfferAgain));
}

void SphinxPanel::OfferAgain(Value) { AllowAnswers(true); }

// ---- the announcement

void SphinxInfoPanel::Show(Value) {
    if (!LookUp()) return;
    if (Kind() == Expedition::Riddle) txtDesc->SetText(Tr("migong0041"));
    else if (IsOutcome(Kind())) txtDesc->SetText(Tr("migong0042"));
}

void SphinxInfoPanel::Proceed() {
    int type = Kind();
    if (IsBattle(type)) Open(PANEL_ID::YuanZhengBattleInfoPanel, pos, line);
    else if (type == Expedition::Riddle || IsOutcome(type)) Open(PANEL_ID::SphinxBuffPanel, pos, line);
}

// ---- the outcome

void SphinxBuffPanel::OnStart() { OnClick(Bind(this, &SphinxBuffPanel::BtnClose), btnOk); }

void SphinxBuffPanel::Show(Value) {
    if (!LookUp()) return;
    // Here the kind Riddle means that a reward was won, and the content is the drop to show. In
    // the other cases the buff group takes its place.
    bool rewarded = Kind() == Expedition::Riddle;
    groupBuff->Active(!rewarded);
    item->GetNode()->Active(rewarded);
    switch (Kind()) {
        case Expedition::Riddle: return item->Create(eventVo->content);
        case Expedition::RiddleEffect:
            // Effects and heroes share txtBuff but not their pictures: an effect hides the hero
            // group, and ShowHero hides the icon.
            groupHero->Active(false);
            return Expedition::ShowEffect(Expedition::EffectOf(eventVo->content), txtBuff, imgIcon);
        case Expedition::RiddleHero: return ShowHero("diqipi0042", false);
        case Expedition::RiddleHeroLife: return ShowHero("diqipi0043", true);
    }
}

void SphinxBuffPanel::ShowHero(std::string textKey, bool withLife) {
    groupHero->Active(true);
    iconTarget->Create(eventVo->param, withLife, false, 0);
    txtBuff->SetText(Tr(textKey));
    imgIcon->GetNode()->Active(false);
}

void SphinxBuffPanel::BtnClose(Ref<Node>) { Panels().Destroy(panelId); }

/// The riddle moves the map on, unless a reward's popup has closed it.
void SphinxBuffPanel::Proceed() {
    if (Panels().GetPanelById(PANEL_ID::SphinxPanel)) Panels().Destroy(PANEL_ID::SphinxPanel);
    else YuanZhengEventPanel::Proceed();
}
