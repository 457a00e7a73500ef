#pragma once

#include "engine/prelude.h"

class StaticHeroVo;

/// The line of a story that is being spoken. Speakers take turns at the left (1) and the right (2).
class JuQingDialogCell : public Component {
public:
    CHILD Ref<Node> btnNext;
    CHILD Ref<Label> txtDesc1;
    CHILD Ref<Node> tsHero1;
    CHILD Ref<Node> tsHero2;
    CHILD Ref<Node> groupName1;
    CHILD Ref<Node> groupName2;
    CHILD Ref<Label> name1;
    CHILD Ref<Label> name2;
    CHILD Ref<Sprite> imgNameBg1;
    CHILD Ref<Sprite> imgNameBg2;
    // They bring a new speaker in.
    CHILD Ref<TweenPosition> tw1;
    CHILD Ref<TweenPosition> tw2;

    std::string dialog;  // the speaker's hero template, "|" and the words
    std::string word;
    int wordIndex = 0;
    int playSpeed = 0;
    bool ifUpdate = false;  // it is typing
    bool ifEnd = false;     // the line is whole
    int lastHero = 0;
    bool ifLeft = false;
    // Who stands at each side.
    int lastId1 = -1;
    int lastId2 = -1;

    void CreateDialog(std::string line, int index);
    void Show();
    void StartUpdate();
    /// Completes the line, or asks for the next.
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void OnFrame() override;

private:
    int Speaker();
    void ShowSpeaker(Ref<StaticHeroVo> hero);
    void FinishSlides();
};
