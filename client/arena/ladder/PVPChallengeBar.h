/*
 * Declares the list row for one arena opponent, with the template's widgets, the opponent's data
 * and the handlers that draw, lock and start a challenge.
 */
#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class HeroStarComponent;
class JjcRoleVo;

/// One opponent of the arena.
class TEMPLATE("UI/PVPPanel/PVPChallengeBar") PVPChallengeBar : public EndlessScrollerBar {
public:
    CHILD Ref<Image> iconHead;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Label> txtZhanLi;
    CHILD Ref<Node> btnChallenge;
    CHILD Ref<Node> imgWin;
    CHILD Ref<Image> imgRank;
    CHILD Ref<Label> txtDuanWei;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<HeroStarComponent> heroStar;
    // Null until Create has run; Show draws nothing while it is null.
    Ref<JjcRoleVo> jjcVo;

    void Create(Value data) override;
    void Show();
    void OnPvpStart(Value);
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;
    void OnDestroy() override;

private:
    void Challenge();
};
