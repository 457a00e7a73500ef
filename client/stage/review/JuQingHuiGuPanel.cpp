/*
 * Pages through the chapters of the story, from the first to that of the player's current stage,
 * and starts at the latest. The arrows and the menu both end in Show(Value), which refills the
 * list and sets the arrows, so nowCharpter changes nowhere else.
 */
#include "client/stage/review/JuQingHuiGuPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/config/StaticMiaoShuPool.h"
#include "client/core/forms/LanguageTool.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/stage/review/JuQingHuiGuMenuPanel.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/ui/TouchArea.h"

namespace {
RefList<StaticMiaoShuVo> Sections(int chapter) {
    return Tables().staticMiaoShuPool->GetStaticDataVoArrByCharpter(chapter);
}
}

void JuQingHuiGuPanel::OnStart() {
    boxBefore = btnBefore->Get<TouchArea>();
    boxNext = btnNext->Get<TouchArea>();
    OnClick(Bind(this, &JuQingHuiGuPanel::BtnClick), btnMenu, btnBefore, btnNext);
    // Has to come before Show, which disables the next arrow by this limit.
    if (Ref<StaticGameLevelVo> stage = StageRules::BossRow(StageRules::Stage())) maxCharpter = stage->chapterId;
    Show(maxCharpter);
}

// An overload named Show hides the inherited one in C++, so the plain form is passed on here.
void JuQingHuiGuPanel::Show() { BasePanel::Show(); }

void JuQingHuiGuPanel::Show(Value chapter) {
    nowCharpter = chapter.Convert<int>();
    WidgetTool::SetUsable(boxBefore, nowCharpter != 1);
    WidgetTool::SetUsable(boxNext, nowCharpter != maxCharpter);
    txtPage->SetText(Number::ToText(nowCharpter));

    RefList<StaticMiaoShuVo> sections = Sections(nowCharpter);
    myScroller->Remove();
    for (const Ref<StaticMiaoShuVo>& section : *sections)
        if (section->startLevel < StageRules::Stage())
            myScroller->AddChild("UI/JuQingPanel/JuQingHuiGuPanel/JuQingHuiGuBar", section);
    myScroller->MoveToEnd();
    // Judged by what was added and not by `sections`, as a chapter can have sections of which none
    // has been reached.
    objEmpty->Active(myScroller->datas->IsEmpty());
    if (!sections->IsEmpty()) txtTitle->SetText(LanguageTool::GetMapName(sections->First()->charpterId));
}

void JuQingHuiGuPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnMenu) {
        if (Ref<JuQingHuiGuMenuPanel> menu = Panels().Open<JuQingHuiGuMenuPanel>())
            menu->Create({this, static_cast<void (JuQingHuiGuPanel::*)(Value)>(&JuQingHuiGuPanel::Show)}, maxCharpter);
        return;
    }
    int chapter = nowCharpter + (clicked == btnNext ? 1 : -1);
    // The upper end is held by maxCharpter, the lower one by the test for sections: a chapter
    // without them is not opened.
    if (chapter <= maxCharpter && !Sections(chapter)->IsEmpty()) Show(chapter);
}
