#pragma once

#include "client/core/ListeningComponent.h"

class HeroVo;

/// When a hero takes a place, one who has a bond with him may greet him, and he answers.
class TEMPLATE("UI/BuZhenPanel/BuZhenBubbles") BuZhenBubbles : public ListeningComponent {
public:
    CHILD Ref<Node> groupTalk;
    CHILD Ref<Node> imgBg;
    CHILD Ref<TweenScale> tsBg;
    CHILD Ref<Label> txtTalk;
    // The last placement.
    int upPos = 0;
    int upHero = 0;
    int sysId = 0;
    bool talkNext = false;  // it was of the same hero as the one before
    /// A conversation is a list of lines "place|words"; "@" parts the pages of a line.
    RefList<List<std::string>> talkArr = NewList();
    Ref<List<std::string>> nowTalkArr = NewList();
    int nowTalk = 0;      // the next line
    int nowTalkHero = 0;  // the conversation that was drawn last
    std::string word;
    Ref<List<std::string>> wordArr = NewList();
    int nowArrIndex = 0;
    int nowWordIndex = 0;  // ticks of this page
    int wordIndex = 0;     // ticks of this line
    int playSpeed = 0;     // frames of this tick
    bool ifUpdate = false;

    /// Gets a list of place, hero template and formation. The talk begins when the formation has come back.
    void Create(Value placement);
    void Show(Value);
    void ShowYuanZhengBuZhen();
    void SetTalkPos(int pos);
    void OnComplete();
    void PlayWord();
    void BuZhenDown(Value pos);
    void BtnClick(Ref<Node>);

    void OnStart() override;
    void OnFrame() override;

private:
    void Converse(RefList<HeroVo> standing);
    void Stop();
};
