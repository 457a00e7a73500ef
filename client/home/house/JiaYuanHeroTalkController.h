#pragma once

#include "engine/prelude.h"

class JiaYuanHeroCell;
class StaticJiaYuanTalkVo;

/// Lets the residents chat: two share a dialogue, or one says a line of his own. Then they are quiet for a minute.
class JiaYuanHeroTalkController : public Component {
public:
    CHILDREN(6) RefList<JiaYuanHeroCell> heros;
    RefList<StaticJiaYuanTalkVo> talks = NewList();  // the dialogues that are possible now
    Ref<StaticJiaYuanTalkVo> nowTalkVo;
    int nowIndex = 0;     // its next line
    float talkSpeed = 5;  // characters a second
    bool talking = false;
    int64_t LastTalkTm = 0;
    bool init = false;

    void OnFrame() override;
    /// Starts a chat now.
    void InitTalk();
    /// Drops the line that is about to be said.
    void StopTalk();
    /// The pause begins.
    void FallSilent();
    float ReadingTime(std::string line);

private:
    void SayNextLine(Value);
    void SaySoloLine(Value);
};
