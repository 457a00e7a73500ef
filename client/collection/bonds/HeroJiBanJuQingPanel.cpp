/*
 * Types out a bond story frame by frame, then takes one of two answers and types what follows it.
 * Create loads the story and raises func1; OnFrame types until the text is done and uncovers the
 * answers; Answer reports the choice and switches the typewriter to the follow-up through func2.
 * Both texts share word, while each has its own index. Removal tells the opener and then raises
 * ShowJiBanEft, on which the bond cells redraw.
 */
#include "client/collection/bonds/HeroJiBanJuQingPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroJuQingJiBanPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"
#include "client/shop/giftpack/GiftPacks.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/controls/Typewriter.h"
#include "engine/ui/TouchArea.h"

namespace {
constexpr int MenuWithChat = 2;
constexpr int GiftPack = 173;
}

void HeroJiBanJuQingPanel::SuperAwake() {
    OnClick(Bind(this, &HeroJiBanJuQingPanel::BtnClick), btn1->GetNode(), btn2->GetNode(), btnGoChat, btnGoZhuanJi);
    txtJuQing->SetText("");
    for (const Ref<Node>& mark : {right1, right2, wrong1, wrong2}) mark->Active(false);
}

void HeroJiBanJuQingPanel::Remove() {
    // The flag says that this was no retelling. JiBanCell::OnStoryClosed compares the hero's level
    // as well before it celebrates.
    if (cb) cb(!storyMode);
    Events().CallEvent(GameEventTypeDefine::ShowJiBanEft, this);
}

void HeroJiBanJuQingPanel::Create(Ref<HeroVo> hero, int level, Callback<void(Value)> onClosed, bool review) {
    nowHero = hero;
    jibanIndex = level;
    cb = onClosed;
    storyMode = review;
    ShowView();
}

void HeroJiBanJuQingPanel::ShowView() {
    for (const Ref<Node>& help : {imgTip, btnGoChat, btnGoZhuanJi}) help->Active(!storyMode);
    if (Ref<StaticHeroVo> row = nowHero->GetTemplate()) imgHead->SetPicture(HeroLook::Portrait(row, nowHero->pifuId));
    story = Tables().staticHeroJuQingJiBanPool->GetStaticDataVo(nowHero->templateId, jibanIndex);
    // Without a row story stays null, and BtnClick then ignores every tap, the two shortcuts
    // included.
    if (!story)
        return Log::Error("hero " + std::to_string(nowHero->templateId) + " has no story for bond level " +
                          std::to_string(jibanIndex));
    txtAnswer1->SetText(story->answer1);
    txtAnswer2->SetText(story->answer2);
    // The answers stay hidden until OnFrame has typed the whole story.
    ShowAnswers(false);
    word = story->juqing;
    wordIndex1 = 0;
    func1 = true;
}

void HeroJiBanJuQingPanel::ShowAnswers(bool shown) {
    txtAnswer1->GetNode()->Active(shown);
    txtAnswer2->GetNode()->Active(shown);
}

void HeroJiBanJuQingPanel::OnFrame() {
    if (!func1 && !func2) return;
    // An empty text never reaches TypeOn and counts as finished, so the answers appear on the next
    // frame.
    if (!word.empty() && !TypeOn(txtJuQing, word, func1 ? wordIndex1 : wordIndex2, playSpeed)) return;
    func1 = func2 = false;
    ShowAnswers(true);
}

void HeroJiBanJuQingPanel::BtnClick(Ref<Node> clicked) {
    if (!story) return;
    if (clicked == btn1->GetNode()) Answer(1);
    else if (clicked == btn2->GetNode()) Answer(2);
    else if (clicked == btnGoChat) Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, MenuWithChat);
    else Shortcuts::OpenStory(nowHero->GetTemplate());
}

void HeroJiBanJuQingPanel::Answer(int answer) {
    selectIndex = answer - 1;
    // A retelling sends nothing. Otherwise the choice goes out first and the request to open the
    // level after it.
    if (!storyMode) {
        Send<HeroJiBanPacket>(nowHero->index, HeroJiBanPacket::Select, answer, jibanIndex);
        Send<HeroJiBanPacket>(nowHero->index, HeroJiBanPacket::Open);
    }
    (answer == 1 ? imgBtn2 : imgBtn1)->Tint(Color::Black());
    // One answer per showing: both buttons go off before the follow-up starts.
    btn1->Enabled(false);
    btn2->Enabled(false);
    btnGoZhuanJi->Active(false);
    btnGoChat->Active(false);
    TypeFollowUp();
    ShowVerdict(answer);
    if (answer == 1) GiftPacks::Start(GiftPack);
}

void HeroJiBanJuQingPanel::TypeFollowUp() {
    std::vector<std::string> parts = Text::Split(story->juqing2, "#");
    // A "#" separates one follow-up per answer: for "a#b", answer 2 gives selectIndex 1 and so
    // "b". Without a "#" both answers share the whole text.
    word = parts.size() > 1 ? parts[selectIndex] : story->juqing2;
    wordIndex2 = 1;
    // OnFrame prefers func1, so it must be cleared for wordIndex2 to be used, even if the story
    // was still being typed.
    func1 = false;
    func2 = true;
    ShowAnswers(true);
}

void HeroJiBanJuQingPanel::ShowVerdict(int answer) {
    // trueAnswer counts from 1 like answer, not from 0 like selectIndex.
    bool right = story->trueAnswer == answer;
    if (right) AudioManager::instance->PlayYinXiao("15_AnswerCorrect");
    Tip(Tr(right ? "diqipi0142" : "diqipi0141"));
    if (answer == 1) (right ? right1 : wrong1)->Active(true);
    else (right ? right2 : wrong2)->Active(true);
}
