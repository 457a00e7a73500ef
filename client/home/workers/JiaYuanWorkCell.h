#pragma once

#include "client/core/OpenRequest.h"
#include "engine/reflect/State.h"

class HeroIcon;
class HeroVo;

/// A place where a hero can work: locked, empty, or with the hero and what he adds.
class JiaYuanWorkCell : public Component {
public:
    // The place whose hero is being picked.
    LIVES_WITH(Scene) static int nowSelectType;
    LIVES_WITH(Run) static int nowSelectIndex;

    int type = 0;   // the building
    int index = 1;  // a field counts from 0, any other place from 1
    int openLevel = 0;
    bool open = false;
    Ref<HeroVo> nowHero;
    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Node> btnAdd;
    CHILD Ref<Label> txtKaiQi;
    CHILD Ref<Label> txtAdds;

    void OnStart() override;
    void Create(int type);
    void ShowView();
    void BtnClick(Ref<Node> clicked);

private:
    void UpdateOpen();
    void DismissMissing(int heroIndex);
    void Pick();
    void Dismiss(Value heroIndex);

    int dismissed = -1;  // the missing hero whom the server was last told about
    OpenRequest dismissing;
};
