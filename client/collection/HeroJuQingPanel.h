#pragma once

#include "client/ui/BasePanel.h"

class PageCurl;
class StaticHeroVo;

/// A hero's story, in pages.
class PANEL(HERO_JUQING_PANEL, "UI/HeroPanel/HeroJuQingPanel") HeroJuQingPanel : public BasePanel {
public:
    CHILD Ref<Image> imgHead;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtJuQing;
    CHILD Ref<Label> txtPage;
    CHILD Ref<Node> btnUp;  // the next page
    CHILD Ref<Node> btnDown;
    CHILD Ref<PageCurl> pageCurl;
    Region rect;  // what `ScreenShoot` takes, from the designed screen's lower left corner
    Ref<TouchArea> boxUp;
    Ref<TouchArea> boxDown;
    Ref<StaticHeroVo> nowHero;
    int nowPage = 0;
    int allPage = 0;

    void SuperAwake() override;
    void Create(Ref<StaticHeroVo> hero);
    void ShowView();
    void BtnClick(Ref<Node> clicked);
    /// For scripts: lays what is on the screen onto a page, which curls away and bares what has changed below it.
    Task ScreenShoot();

private:
    void Turn(int step);
};
