/*
 * Types a stage's text frame by frame after Create has supplied it, and raises CallNextJuQing on
 * removal so that a waiting JuQingDialogPanel continues. For the review stage it also closes by
 * itself after a pause, except on Plat_360.
 */
#include "client/stage/JuQingGuoGuanView.h"

#include "client/config/StaticGameLevelPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/Typewriter.h"

namespace {
constexpr int CharactersBeforeSkip = 20;
constexpr double ReadingSeconds = 2.5;
}

void JuQingGuoGuanView::OnStart() {
    OnClick(Bind(this, &JuQingGuoGuanView::BtnClick), btnBg, btnTiaoGuo);
    btnTiaoGuo->Active(false);
}

void JuQingGuoGuanView::Remove() { Events().CallEvent(GameEventTypeDefine::CallNextJuQing, this); }

void JuQingGuoGuanView::Create(Ref<StaticGameLevelVo> stage) {
    // Without a stage ifUpdate stays false, so nothing is typed.
    if (staticGameLevelVo || !stage) return;
    staticGameLevelVo = stage;
    word = stage->juqing;
    ifUpdate = true;
}

void JuQingGuoGuanView::OnFrame() {
    if (!ifUpdate) return;
    ifUpdate = !TypeOn(txtDesc, word, wordIndex, playSpeed);
    // If wordIndex ends below 20, the skip button stays hidden and btnBg is left to take the
    // touch.
    if (wordIndex >= CharactersBeforeSkip) btnTiaoGuo->Active(true);
    // This is reached once, in the frame that ends the typing, since later frames return at the
    // top; so just one timer is added.
    if (!ifUpdate && AsksForReview() && GameMain::instance->platId != PlatDefine::Plat_360)
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JuQingGuoGuanView::GoOn), ReadingSeconds, {}, GetNode());
}

void JuQingGuoGuanView::GoOn(Value) { ClickCloseBg(nullptr); }

void JuQingGuoGuanView::BtnClick(Ref<Node> clicked) { ClickCloseBg(clicked); }

bool JuQingGuoGuanView::AsksForReview() {
    return staticGameLevelVo && staticGameLevelVo->id == StageRules::ReviewStage;
}

void JuQingGuoGuanView::ClosePanel() {
    ifUpdate = false;
    // A touch may close the panel before the pause is over, and GoOn must not close it a second
    // time.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &JuQingGuoGuanView::GoOn));
    if (AsksForReview() && GameMain::instance->platId == PlatDefine::Plat_NONE) Panels().Create(PANEL_ID::TapTapPanel);
}
