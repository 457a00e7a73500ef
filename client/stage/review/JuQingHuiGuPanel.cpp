#include "client/stage/review/JuQingHuiGuPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/config/StaticGuanKaPool.h"
#include "client/config/StaticMiaoShuPool.h"
#include "client/core/forms/LanguageTool.h"
#include "client/prelude.h"
#include "client/stage/JuQingDialogPanel.h"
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

void JuQingHuiGuBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &JuQingHuiGuBar::BtnClick), btnJuQing);
}

void JuQingHuiGuBar::Create(Value section) {
    staticVo = section.As<StaticMiaoShuVo>();
    txtTitle->SetText(LanguageTool::GetMapName(staticVo->charpterId));
    txtInfo->SetText(staticVo->desc);
    guanQiaVo = Tables().staticGuanKaPool->GetLastStaticDataVoByLevel(
        staticVo->startLevel, std::min(staticVo->endLevel, StageRules::Stage() - 1));
    btnJuQing->Active(!guanQiaVo->IsEmpty());
}

void JuQingHuiGuBar::BtnClick(Ref<Node> clicked) {
    if (clicked != btnJuQing) return EndlessScrollerBar::BtnClick(clicked);
    if (Ref<JuQingDialogPanel> story = Panels().Open<JuQingDialogPanel>())
        story->CreateHuiGu(guanQiaVo, staticVo->endLevel);
}

void JuQingHuiGuPanel::OnStart() {
    boxBefore = btnBefore->Get<TouchArea>();
    boxNext = btnNext->Get<TouchArea>();
    OnClick(Bind(this, &JuQingHuiGuPanel::BtnClick), btnMenu, btnBefore, btnNext);
    if (Ref<StaticGameLevelVo> stage = StageRules::BossRow(StageRules::Stage())) maxCharpter = stage->chapterId;
    Show(maxCharpter);
}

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
    if (chapter <= maxCharpter && !Sections(chapter)->IsEmpty()) Show(chapter);
}
