#pragma once

#include "client/ui/BasePanel.h"

class HeroVo;
class StaticHeroJuQingJiBanVo;

/// The story of a bond level, typed out, with two answers. Either of them opens the level.
class PANEL(HERO_JiBan_JUQING_PANEL, "UI/HeroPanel/jibanPanel/HeroJiBanJuQingPanel") HeroJiBanJuQingPanel
    : public BasePanel {
public:
    CHILD Ref<Image> imgHead;
    CHILD Ref<Label> txtJuQing;
    CHILD Ref<Label> txtAnswer1;
    CHILD Ref<Label> txtAnswer2;
    CHILD Ref<Node> right1;
    CHILD Ref<Node> right2;
    CHILD Ref<Node> wrong1;
    CHILD Ref<Node> wrong2;
    CHILD Ref<TouchArea> btn1;
    CHILD Ref<TouchArea> btn2;
    CHILD Ref<Sprite> imgBtn1;
    CHILD Ref<Sprite> imgBtn2;
    CHILD Ref<Node> imgTip;
    CHILD Ref<Node> btnGoZhuanJi;
    CHILD Ref<Node> btnGoChat;
    Ref<HeroVo> nowHero;
    int jibanIndex = 0;
    int selectIndex = 0;
    bool storyMode = false;    // told again: an answer opens nothing
    Callback<void(Value)> cb;  // at the end, with whether an answer counted
    // The typewriters of the story and of what follows the answer.
    std::string word;
    bool func1 = false;
    bool func2 = false;
    int wordIndex1 = 0;
    int wordIndex2 = 0;
    int playSpeed = 0;  // counts frames

    void SuperAwake() override;
    void Remove() override;
    void Create(Ref<HeroVo> hero, int level, Callback<void(Value)> cb, bool storyMode);
    void ShowView();
    void BtnClick(Ref<Node> clicked);
    void OnFrame() override;

private:
    void ShowAnswers(bool shown);
    /// 1 or 2.
    void Answer(int answer);
    void TypeFollowUp();
    void ShowVerdict(int answer);

    Ref<StaticHeroJuQingJiBanVo> story;
};
