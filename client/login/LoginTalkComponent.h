#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class Figure;
class StaticLoginTalkVo;

/// The hero of the start screen, another one each time, who talks when touched. The text appears letter by letter.
class LoginTalkComponent : public ListeningComponent {
public:
    CHILD Ref<Node> tsHero;
    CHILD Ref<Node> btnHero;
    CHILD Ref<Label> txtDesc;
    CHILD_OR_NONE Ref<Widget> paper;  // the bubble's ground, as high as the whole text
    Ref<TweenScale> groupDesc;        // opens and closes the speech bubble, the text's parent
    Ref<StaticLoginTalkVo> staticVo;
    Ref<Figure> anim;  // the hero; the bubble follows its bone "talk"
    int nowTalk = 0;   // the next line
    bool clickable = true;
    bool firstTalk = true;
    bool talking = false;
    std::string nowStr;
    float nowWordIndex = 0;

    void Init();
    void LoginTalkFirst(Value);
    void BtnClick(Ref<Node> clicked);
    void OnTimeLine(Value);

    void OnStart() override;
    void OnFrame() override;
    void OnLateFrame() override;
    void OnDestroy() override;

private:
    void ShowHero();
};
