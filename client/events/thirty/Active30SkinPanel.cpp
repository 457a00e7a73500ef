/*
 * Plays the skin's moves in a cycle, one for each touch, in two previews that share the name
 * effect and the counter of moves.
 */
#include "client/events/thirty/Active30SkinPanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticDataPool.h"
#include "client/events/EventTool.h"
#include "client/events/days/DayTask.h"
#include "client/prelude.h"

void SkinPreviewPanel::ShowNameEffect() { Make("Effects/30ri/mingzi" + EventTool::LanguageSuffix(), tsAnim); }

void SkinPreviewPanel::PlayNextMove(Ref<SpineHeroView> figure) {
    static constexpr const char* moves[] = {"Attack01", "Attack02", "Run", "Idle"};
    // Both panels bind their figure as optional; without one the touch does nothing and the cycle
    // stands still.
    if (!figure) return;
    const size_t move = static_cast<size_t>(nowState) % std::size(moves);
    figure->ChangeAnimate(moves[move]);
    // After Idle at 3 comes (3 + 1) % 4 = 0, which is Attack01 again.
    nowState = static_cast<int>((move + 1) % std::size(moves));
}

void Active30InfoPanel::OnStart() {
    ShowNameEffect();
    auto chests = Tables().staticActive30Pool->GetStaticDataArrayByType(DayTask::Chest);
    // The last chest in the order of the table gives the target; without chests the title stays as
    // it is.
    if (!chests->IsEmpty()) TitleLabel->SetText(Tr("fenhang0314", chests->Last()->targetNum));
    ShowAddLabel->SetText(Tr("fenhang0315", "8%"));
    OnClick(Bind(this, &Active30InfoPanel::BtnClick), btnShowHeroView);
}

void Active30InfoPanel::BtnClick(Ref<Node>) { PlayNextMove(spineHeroView); }

void Active30SkinPanel::OnStart() {
    ShowNameEffect();
    OnClick(Bind(this, &Active30SkinPanel::BtnClick), btnAnim);
    startTm = Clock::Time();
}

void Active30SkinPanel::BtnClick(Ref<Node>) {
    constexpr float EntranceSeconds = 1.33;
    // Touches in the first 1.33 seconds are dropped and not queued, so the entrance is not cut
    // short.
    if (Clock::Time() >= startTm + EntranceSeconds) PlayNextMove(heroView);
}
