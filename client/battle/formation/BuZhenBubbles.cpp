/*
 * Stages short dialogues between heroes of a formation when one of them is placed. A placement
 * event stores who came where and waits for the formation reply. The heroes then standing are
 * searched for lines addressed to the newcomer, and one of the dialogues found is played. Each
 * line runs through the same loop: the bubble moves to its speaker and scales up, the end of that
 * tween loads the words, and the frame handler counts ticks until the next line or the end.
 */
#include "client/battle/formation/BuZhenBubbles.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroJuQingJiBanPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
// Below this stage Create returns at once, so nothing is remembered and no dialogue starts.
constexpr int FirstStageWithTalk = 9;
constexpr int FramesOfTick = 3;
constexpr int TicksToRead = 39;  // beyond one for each letter
constexpr int Places = 6;

// Reads a single digit, which is enough because places run from 0 to 5.
int SpeakerOf(const std::string& line) { return line[0] - '0'; }

/// Adds what the hero at `pos` has to say to the newcomer.
void AddTalks(const RefList<List<std::string>>& talks, const HeroVo& hero, int pos, int newcomer, int newcomerPos) {
    Ref<StaticHeroJuQingJiBanVo> bond = Tables().staticHeroJuQingJiBanPool->GetStaticDataVo(hero.templateId, 1);
    if (!bond) return;
    // An entry is "template|greeting#answer", optionally with a second such pair after another
    // "|", and then one of the two is drawn. With the hero on place 2 and the newcomer on 4,
    // "1003|Hi#Hello" becomes "2|Hi" and "4|Hello", provided the newcomer's template is 1003.
    for (const std::string& entry : *bond->talks) {
        std::vector<std::string> fields = Text::Split(entry, "|");
        if (fields.size() < 2 || fields[0] != std::to_string(newcomer)) continue;
        std::vector<std::string> lines = Text::Split(fields[fields.size() > 2 ? Random::Int(1, 3) : 1], "#");
        if (lines.size() < 2) continue;
        talks->Add(New<List<std::string>>(std::initializer_list<std::string>{
            std::to_string(pos) + "|" + lines[0], std::to_string(newcomerPos) + "|" + lines[1]}));
    }
}
}

void BuZhenBubbles::OnStart() {
    groupTalk->Active(false);
    OnClick(Bind(this, &BuZhenBubbles::BtnClick), imgBg);
    listening.Add(GameEventTypeDefine::BuZhenUp, Bind(this, &BuZhenBubbles::Create));
    listening.Add(GameEventTypeDefine::BuZhenDown, Bind(this, &BuZhenBubbles::BuZhenDown));
}

void BuZhenBubbles::Create(Value placement) {
    if (Data().fubenModel->guajiLevel < FirstStageWithTalk) return;
    Ref<List<int>> values = placement.As<List<int>>();
    // Must come before upHero is overwritten, as it compares with the previous placement.
    talkNext = values->At(1) == upHero;
    upPos = values->At(0);
    upHero = values->At(1);
    sysId = values->At(2);
    // Subscribed for this placement only; Converse removes it again, so later formation replies do
    // not start a talk.
    listening.Add(Opcodes::RESPONSE_BUZHEN, Bind(this, &BuZhenBubbles::Show));
    // This panel edits a draft, so the talk starts from that at once instead of waiting for the
    // reply.
    if (Panels().GetPanelById(PANEL_ID::YuanZhengBuZhenPanel)) ShowYuanZhengBuZhen();
}

void BuZhenBubbles::Show(Value) {
    RefList<HeroVo> standing = NewList();
    for (int index : *Data().buzhenVo->GetZhenRong(sysId)) standing->Add(Data().heroModel->GetHero(index));
    Converse(standing);
}

void BuZhenBubbles::ShowYuanZhengBuZhen() {
    Ref<UIDataModel::Formation> draft = Data().uiData->yuanzhengBuZhenData;
    RefList<HeroVo> standing = NewList();
    // Free places are kept as null entries, because Converse takes the list index as the place.
    for (int pos = 0; pos < Places; ++pos) standing->Add(draft->Has(pos) ? draft->Get(pos) : nullptr);
    Converse(standing);
}

void BuZhenBubbles::Converse(RefList<HeroVo> standing) {
    listening.Remove(Opcodes::RESPONSE_BUZHEN, Bind(this, &BuZhenBubbles::Show));
    RefList<List<std::string>> talks = NewList();
    for (int pos = 0; pos < std::min(standing->Count(), Places); ++pos)
        if (standing->At(pos)) AddTalks(talks, *standing->At(pos), pos, upHero, upPos);
    // With nothing to say, a dialogue that is still running goes on undisturbed.
    if (talks->IsEmpty()) return;
    talkArr = talks;
    nowTalk = playSpeed = 0;
    wordIndex = 1;
    int drawn = Random::Int(0, talks->Count());
    // Steps on from the last drawn index and wraps: after 2 of 3 dialogues comes 0. It is used
    // when the same hero is placed twice in a row, so that he need not repeat himself.
    int following = nowTalkHero + 1 < talks->Count() ? nowTalkHero + 1 : 0;
    nowTalkArr = talks->At(talkNext ? following : drawn);
    nowTalkHero = drawn;
    SetTalkPos(SpeakerOf(nowTalkArr->First()));
}

// Places 0 to 2 are the right column and 3 to 5 the left, with the same three heights: place 4
// gives 4 % 3 = 1, hence 435 on the left. Any other place leaves the bubble where it was.
void BuZhenBubbles::SetTalkPos(int pos) {
    constexpr float heights[] = {636, 435, 235};
    bool right = pos >= 0 && pos < 3;
    groupTalk->Active(true);
    txtTalk->SetText("");
    if (pos >= 0 && pos < Places) {
        groupTalk->Position({right ? 75.0f : -90.0f, heights[pos % 3], 0});
        txtTalk->GetNode()->Position({right ? -279.0f : 22.0f, -7, 0});
    }
    // Holds the tick count while the bubble scales up; OnComplete releases it.
    ifUpdate = false;
    tsBg->to = {right ? -1.0f : 1.0f, 1, 1};
    tsBg->SetOnFinished(Bind(this, &BuZhenBubbles::OnComplete));
    tsBg->ResetToBeginning();
    tsBg->PlayForward();
}

void BuZhenBubbles::OnComplete() {
    // Moves nowTalk past this line, so PlayWord can test it directly for a following one.
    const std::string& line = nowTalkArr->At(nowTalk++);
    word = line.substr(line.find('|') + 1);
    wordArr->Clear();
    for (const std::string& page : Text::Split(word, "@")) wordArr->Add(page);
    // PlayWord reads the current page without a check, so there has to be at least one.
    if (wordArr->IsEmpty()) wordArr->Add("");
    nowArrIndex = nowWordIndex = 0;
    ifUpdate = true;
}

void BuZhenBubbles::OnFrame() {
    if (ifUpdate) PlayWord();
}

void BuZhenBubbles::PlayWord() {
    if (++playSpeed < FramesOfTick) return;
    playSpeed = 0;
    // A page appears whole, not letter by letter. Setting it on each tick is also what brings up
    // the next page once nowArrIndex has moved.
    txtTalk->SetText(wordArr->At(nowArrIndex));
    if (++nowWordIndex >= Text::Length(wordArr->At(nowArrIndex)) + TicksToRead && nowArrIndex + 1 < wordArr->Count()) {
        ++nowArrIndex;
        nowWordIndex = 0;
    }
    // A first line of 10 letters starts at 1 and ends when the count passes 10 + 39 = 49, that is
    // after 49 ticks or 147 frames.
    if (++wordIndex <= Text::Length(word) + TicksToRead) return;
    wordIndex = 0;
    if (nowTalk < nowTalkArr->Count()) SetTalkPos(SpeakerOf(nowTalkArr->At(nowTalk)));
    else Stop();
}

void BuZhenBubbles::BuZhenDown(Value pos) {
    // Either speaker leaving his place ends the whole dialogue, even if his line is already over.
    for (const std::string& line : *nowTalkArr)
        if (SpeakerOf(line) == pos.Convert<int>()) Stop();
}

void BuZhenBubbles::BtnClick(Ref<Node>) { Stop(); }

void BuZhenBubbles::Stop() {
    ifUpdate = false;
    groupTalk->Active(false);
}
