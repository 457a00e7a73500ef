/*
 * Holds one hero for four cells to share; a cell reports an opened level back through ShowEft,
 * whose effect is placed under eftTrs. Create has to supply the hero, since ShowView draws nothing
 * without one.
 */
#pragma once

#include "client/ui/BasePanel.h"

class HeroVo;
class JiBanCell;
class NowHeroInfo;

/// A hero's four bond levels.
class PANEL(HERO_JIBAN_Panel, "UI/HeroPanel/jibanPanel/HeroJiBanPanel") HeroJiBanPanel : public BasePanel {
public:
    CHILD Ref<JiBanCell> cell1;
    CHILD Ref<JiBanCell> cell2;
    CHILD Ref<JiBanCell> cell3;
    CHILD Ref<JiBanCell> cell4;
    CHILD Ref<Label> txtJiBan;
    CHILD Ref<NowHeroInfo> nowHeroInfo;
    CHILD Ref<Node> btnTiQu;
    CHILD Ref<Node> eftTrs;
    Ref<Image> bgTexture;
    Ref<HeroVo> nowHero;

    void SuperAwake() override;
    void ClosePanel() override;
    void Create(Ref<HeroVo> hero);
    void ShowView(Value message);
    /// The bond of this level has just opened.
    void ShowEft(int pos);
    void BtnClick(Ref<Node> clicked);
};
