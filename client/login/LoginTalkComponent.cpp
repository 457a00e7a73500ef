/*
 * Shows a figure on the start screen and lets it speak lines from a static table. Init picks the
 * table row and a random first line, BtnClick opens the bubble and starts a line, OnFrame reveals
 * it letter by letter, and OnTimeLine closes the bubble. BtnClick and OnTimeLine switch the flags
 * clickable and talking together, so a click during a line does nothing.
 */
#include "client/login/LoginTalkComponent.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticLoginTalkPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "engine/audio/AudioSource.h"
#include "engine/figure/Figure.h"

namespace {
// A letter takes four frames, and the 60 further letters keep the finished text open for 240
// frames more.
constexpr float LettersInFrame = 0.25f, ReadingTime = 60;  // counted in letters
constexpr int PaperMargin = 32;
}

void LoginTalkComponent::OnStart() {
    OnClick(Bind(this, &LoginTalkComponent::BtnClick), btnHero);
    listening.Add(GameEventTypeDefine::LoginTalkFirst, Bind(this, &LoginTalkComponent::LoginTalkFirst));
    if (!groupDesc) {
        groupDesc = txtDesc->GetNode()->Parent()->GetOrAdd<TweenScale>();
        groupDesc->from = {0, 0, 0};
        groupDesc->duration = 0.2f;
    }
    groupDesc->ResetToBeginning();
}

void LoginTalkComponent::OnDestroy() {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &LoginTalkComponent::OnTimeLine));
    ListeningComponent::OnDestroy();
}

void LoginTalkComponent::Init() {
    int index = 0;
    Number::TryInt(localStorage::getItem("loginTalkIndex"), index);
    Ref<StaticLoginTalkPool> pool = Tables().staticLoginTalkPool;
    staticVo = pool->GetStaticDataVoByIndex(index);
    if (!staticVo) staticVo = pool->GetStaticDataVoById(0);
    localStorage::setItem("loginTalkIndex", std::to_string(index + 1));
    if (!staticVo) return;
    nowTalk = Random::Int(0, staticVo->talks->Count());

    ShowHero();
    bool mirrored = staticVo->talkMirror;  // the text is mirrored back
    // When mirrored, the bubble and the text in it both get the x scale -1. The two flips cancel
    // out (-1 * -1 = 1), so the words stay readable.
    Vector3 scale{mirrored ? -1.0f : 1.0f, 1, 1};
    if (groupDesc) groupDesc->to = scale;
    txtDesc->GetNode()->Scale(scale);
    txtDesc->GetNode()->Position({mirrored ? 275.0f : 11.0f, 117, 1});
}

void LoginTalkComponent::ShowHero() {
    if (anim) anim->GetNode()->Destroy();
    anim = Make<Figure>(SpineHeroView::LargeFigurePath(staticVo->icon), tsHero);
    if (anim) anim->Depth(-1);  // behind the words and the buttons
}

void LoginTalkComponent::OnLateFrame() {
    if (!anim) return;
    // The bone moves with the animation, so the bubble is placed anew in each late frame.
    Vector3 mouth = anim->GetNode()->Position() + anim->BonePlace("talk");
    groupDesc->GetNode()->Position(tsHero->Position() + mouth);
}

void LoginTalkComponent::LoginTalkFirst(Value) {
    // Speaks unasked only while no line has been started yet, since BtnClick clears firstTalk.
    if (firstTalk) BtnClick(btnHero);
}

void LoginTalkComponent::BtnClick(Ref<Node>) {
    if (!clickable || !staticVo || staticVo->talks->Count() == 0) return;
    clickable = firstTalk = false;
    talking = true;
    groupDesc->PlayForward();
    nowWordIndex = 0;
    nowStr = staticVo->talks->At(nowTalk);
    // The whole text is set for a moment only to measure its height for the paper, then emptied
    // for OnFrame to refill. Otherwise the paper would be measured without its words.
    txtDesc->SetText(nowStr);
    if (paper) paper->Height(txtDesc->Height() + PaperMargin);
    txtDesc->SetText("");
    // The audio list may be shorter than the talks or hold empty names. Such a line has no timer
    // and is ended by OnFrame alone.
    if (nowTalk < staticVo->audios->Count() && !staticVo->audios->At(nowTalk).empty())
        if (Ref<AudioSource> voice = AudioManager::instance->PlayYinXiao(staticVo->audios->At(nowTalk)))
            TimeLine::GetInstance()->AddTimeEvent(Bind(this, &LoginTalkComponent::OnTimeLine), voice->clip->Length(),
                                                  {}, GetNode());
    // Goes round: of three lines, number 2 is followed by 0.
    nowTalk = (nowTalk + 1) % staticVo->talks->Count();
}

void LoginTalkComponent::OnFrame() {
    if (!talking) return;
    int length = Text::Length(nowStr);
    // A text of 20 letters closes when the index reaches 80. The limit length + 1 lets the index
    // get to 20 below; with length alone the last cut would be at 19.75, which gives 19 letters.
    if (nowWordIndex >= length + ReadingTime) OnTimeLine({});
    else if (nowWordIndex < length + 1) txtDesc->SetText(Text::Sub(nowStr, 0, static_cast<int>(nowWordIndex)));
    nowWordIndex += LettersInFrame;
}

void LoginTalkComponent::OnTimeLine(Value) {
    clickable = true;
    talking = false;
    groupDesc->PlayReverse();
}
