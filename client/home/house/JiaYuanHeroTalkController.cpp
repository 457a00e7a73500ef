/*
 * Starts a chat whenever a minute of silence has passed since the last one. A dialogue is a chain
 * of timers: `SayNextLine` hands a line to the speaker's cell and sets the timer for the next. The
 * cell closes its own bubble and calls `FallSilent`, so `talking` and `LastTalkTm` are shared with
 * the cells.
 */
#include "client/home/house/JiaYuanHeroTalkController.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJiaYuanTalkPool.h"
#include "client/core/TimeLine.h"
#include "client/core/forms/ServerTime.h"
#include "client/home/house/JiaYuanHeroCell.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/prelude.h"

namespace {
constexpr int64_t Pause = ServerTime::Minute;
constexpr float secondsBeforeLine = 1;
}

void JiaYuanHeroTalkController::OnFrame() {
    if (init && !talking && Data().GetServerTime() - LastTalkTm > Pause) InitTalk();
}

void JiaYuanHeroTalkController::InitTalk() {
    StopTalk();
    talks->Clear();
    nowIndex = 0;
    for (const Ref<JiaYuanHeroCell>& first : *heros)
        for (const Ref<JiaYuanHeroCell>& second : *heros) {
            Ref<HuoBanVo> a = first->huobanVo, b = second->huobanVo;
            // Both orders of a pair are looked up, and only for residents with the same
            // `buildType`.
            if (first != second && a && b && a->buildType == b->buildType)
                talks->AddAll(Tables().staticJiaYuanTalkPool->GetStaticDataVo(a->templateId, b->templateId));
        }
    // Set before the first line is said, or `OnFrame` could start another chat during the second
    // of waiting.
    init = talking = true;
    bool dialogue = Random::Int(0, 2) == 0 && !talks->IsEmpty();
    if (dialogue) nowTalkVo = talks->At(Random::Int(0, talks->Count()));
    TimeLine::GetInstance()->AddTimeEvent(dialogue ? Bind(this, &JiaYuanHeroTalkController::SayNextLine)
                                                   : Bind(this, &JiaYuanHeroTalkController::SaySoloLine),
                                          secondsBeforeLine, {}, GetNode());
}

void JiaYuanHeroTalkController::StopTalk() {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &JiaYuanHeroTalkController::SayNextLine));
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &JiaYuanHeroTalkController::SaySoloLine));
}

void JiaYuanHeroTalkController::FallSilent() {
    LastTalkTm = Data().GetServerTime();
    talking = false;
}

float JiaYuanHeroTalkController::ReadingTime(std::string line) {
    return static_cast<float>(Text::Length(line)) / talkSpeed;
}

void JiaYuanHeroTalkController::SayNextLine(Value) {
    int heroId = nowIndex % 2 == 0 ? nowTalkVo->heroid1 : nowTalkVo->heroid2;
    Ref<JiaYuanHeroCell> speaker = heros->Find([&](const Ref<JiaYuanHeroCell>& cell) {
        return cell->staticHeroVo && cell->staticHeroVo->templeteId == heroId;
    });
    if (!speaker || nowIndex >= nowTalkVo->talks->Count()) return FallSilent();
    std::string line = nowTalkVo->talks->At(nowIndex++);
    speaker->StartTalk(line);
    // The next line comes one second after this bubble closes: 20 characters at 5 a second make 4
    // + 1 = 5 seconds.
    if (nowIndex < nowTalkVo->talks->Count())
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JiaYuanHeroTalkController::SayNextLine),
                                              ReadingTime(line) + secondsBeforeLine, {}, GetNode());
}

/// The cells are filled from the first on.
void JiaYuanHeroTalkController::SaySoloLine(Value) {
    int residents = 0;
    for (const Ref<JiaYuanHeroCell>& cell : *heros) residents += static_cast<bool>(cell->huobanVo);
    // A resident without lines must also end the chat, or `talking` would stay true and block
    // `OnFrame`.
    if (residents == 0 || !heros->At(Random::Int(0, residents))->StartSelfTalk()) FallSilent();
}
