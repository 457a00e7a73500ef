#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"

class HeroIcon;

/// One map in the overview: its bonus, and the hero who guards it.
class ZuDuiZongLanCell : public ListeningComponent {
public:
    int id = 1;  // the position within a difficulty
    int mapId = 0;
    int nowSelectMapNanDu = 1;  // the difficulty that is shown
    int nowSelectMapId = 1;     // the map that the hero picker was last opened for
    CHILD Ref<Label> txtAtt;
    CHILD Ref<Node> colorBg;
    CHILD Ref<Node> btnAdd;
    CHILD Ref<Node> btnHero;
    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Node> objWeiKaiFangobjWeiKaiFang;  // the map is not beaten yet

    void OnCreate() override;
    void ShowView(Value difficulty);
    void ChangeNowSelect(Value mapId);
    void UpdateOpcodes(Value);
    void SelectHero(Value hero);
    void BtnClick(Ref<Node> clicked);

private:
    OpenRequest withdrawing;
};
