#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class HeroIcon;
class StaticZuDuiBossVo;

/// Puts a hero on one beaten map, or takes him off it.
class PANEL(ZuDuiRenMingPanel, "UI/ZuDuiZhanPanel/ZuDuiRenMingPanel") ZuDuiRenMingPanel : public BasePanel {
public:
    Ref<StaticZuDuiBossVo> bossVo;
    int mapId = 0;
    int heroTemplateId = 0;  // of the guard; 0 without one
    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Node> btnAdd;
    CHILD Ref<Label> txtAdd;

    void Create(Ref<StaticZuDuiBossVo> bossVo);
    void OnStart() override;
    void ShowView(Value);
    void SelectHero(Value hero);
    void BtnClick(Ref<Node> clicked);

private:
    OpenRequest withdrawing;
};
