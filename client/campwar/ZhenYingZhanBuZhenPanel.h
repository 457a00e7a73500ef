#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class HeroVo;
class NowHeroInfo;
class SelfScrollView;
class WarSlotIcon;
class ZhenYingZhanBuZhenCellIcon;

/// The player's three teams, on a sheet that slides up. On the first day he fills them, and saving signs him up; later
/// only their order changes, and each change is sent at once.
class PANEL(ZhenYingZhanBuZhenPanel,
            "UI/ZhenYingZhanPanel/ZhenYingZhanBuZhenPanel/ZhenYingZhanBuZhenPanel") ZhenYingZhanBuZhenPanel
    : public BasePanel {
public:
    // How far the sheet comes up.
    static constexpr float TeamsOnly = 78;
    static constexpr float WithHeroes = 706;

    CHILD Ref<Node> stage;
    CHILD Ref<Label> txtZhanLi0;
    CHILD Ref<Label> txtZhanLi1;
    CHILD Ref<Label> txtZhanLi2;
    CHILD Ref<SelfScrollView> scroller;
    CHILD Ref<Node> groupScroller;
    CHILD Ref<Node> btnDown1;
    CHILD Ref<Node> btnDown2;
    CHILD Ref<Node> btnUp2;
    CHILD Ref<Node> btnUp3;
    CHILD Ref<Node> btnBottom;
    CHILD Ref<Node> btnTop;
    CHILD Ref<NowHeroInfo> nowSelectHero;
    CHILDREN(6) RefList<ZhenYingZhanBuZhenCellIcon> herosShouFa = NewList();
    CHILDREN(6) RefList<ZhenYingZhanBuZhenCellIcon> herosQianPai = NewList();
    CHILDREN(6) RefList<ZhenYingZhanBuZhenCellIcon> herosHouPai = NewList();
    Ref<HeroVo> currentHeroVo;  // waits for the tap on a slot
    CHILD Ref<TweenPosition> tp;
    CHILD Ref<Node> btnSave;
    CHILD Ref<Label> txtTitle;
    std::string teamStr = "1#2#3";  // the last change of order: which teams took the places 1, 2 and 3

    static void OpenAt(float height);
    void PlayTween(float y);
    /// Loads the server's teams into the working copies.
    void UpdateBuZhen(Value);
    void ShowView(Value);
    /// Drops the chosen hero.
    void ClickStage(Ref<Node> clicked);
    void BuZhenShangZhen(Value hero);
    void IconClick(Value icon);
    void BuZhenMove(Value icon);
    void BtnClick(Ref<Node> clicked);
    void BtnSaveClick(Ref<Node> clicked);
    static int SortHero(Ref<HeroVo> h1, Ref<HeroVo> h2);

    void OnStart() override;

private:
    RefList<WarSlotIcon> Slots();
    void OnTeams(Value message);
    void GoOn(Value);
    void OnResult(Value);
    void ShowHeroList();
    void SwapTeams(int one, int other, std::string order);
    void Save(Value);
    /// The state of the war may come in place of the saved teams.
    void CloseIfSignedUp(Value);
    void FinishSignUp();

    OpenRequest saving;
    bool sentTeams = false;  // and no answer yet; a refusal leaves the sheet open with the player's work on it
};
