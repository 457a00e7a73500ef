/*
 * Keeps the chapter name, stage label and section description in step with the current stage, and
 * slides the description in and out. Events refresh the texts; the first stage message also sets
 * show, after which a changed description opens by itself. Touches go through BtnClick to Open or
 * Close.
 */
#include "client/stage/StoryViewer.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/config/StaticMiaoShuPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/LanguageTool.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"

void StoryViewer::OnStart() {
    tp->ResetToBeginning();
    btnCloseDesc->Active(false);
    OnClick(Bind(this, &StoryViewer::BtnClick), btnHuiGu, groupGuanQiaName, btnCloseDesc);
    listening.Add(GameEventTypeDefine::ShowGuanQiaMiaoShu, Bind(this, &StoryViewer::UpdateGameLevel));
    listening.Add(GameEventTypeDefine::ShowGuanQia, Bind(this, &StoryViewer::UpdateGuanQia));
    listening.Add(Opcodes::RESPONSE_FUBEN, Bind(this, &StoryViewer::UpdateFuBen));
    // A win that a broken link hid has no replay to tell of it.
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &StoryViewer::UpdateGuanQia));
    UpdateGameLevel({});
    UpdateGuanQia({});
    // The message may have come before this component listened, and then no event would set show.
    if (StageRules::Known()) UpdateFuBen({});
}

void StoryViewer::UpdateGameLevel(Value) {
    Ref<StaticGameLevelVo> stage = StageRules::BossRow(StageRules::Stage());
    Ref<StaticMiaoShuVo> section = stage ? Tables().staticMiaoShuPool->GetStaticDataVo(stage->id) : nullptr;
    // A stage without a row of its own keeps the description that is already there.
    if (!section) return;
    // The comparison has to come before SetText, or the two texts would be equal.
    if (show && txtChapterDesc->GetText() != section->desc) Open();
    txtChapterDesc->SetText(section->desc);
}

void StoryViewer::UpdateGuanQia(Value) {
    Ref<StaticGameLevelVo> stage = StageRules::BossRow(StageRules::Stage());
    if (!stage) return;
    charpterName->SetText(LanguageTool::GetMapName(stage->chapterId));
    charpterName1->SetText(charpterName->GetText());
    charpterLevel->SetText(StageRules::StageLabel(stage->id));
    charpterLevel1->SetText(charpterLevel->GetText());
}

void StoryViewer::UpdateFuBen(Value) {
    // The exchange lets only the first message through.
    if (!std::exchange(fuben, false)) return;
    UpdateGameLevel({});
    UpdateGuanQia({});
    // Set after the refresh, so that the text loaded at login does not slide open as if it were
    // new.
    show = true;
}

void StoryViewer::Open() {
    tp->PlayForward();
    btnCloseDesc->Active(open = true);
}

void StoryViewer::Close() {
    btnCloseDesc->Active(open = false);
    tp->PlayReverse();
}

void StoryViewer::BtnClick(Ref<Node> clicked) {
    if (clicked == groupGuanQiaName && !open) return Open();
    // The review opens only while the description is out. This touch, like one on the name while
    // it is open, then ends in Close.
    if (clicked == btnHuiGu && btnCloseDesc->Active()) Panels().Create(PANEL_ID::JuQingHuiGuPanel);
    Close();
}
