#include "client/stage/review/JuQingHuiGuMenuPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticMiaoShuPool.h"
#include "client/core/forms/LanguageTool.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"

void JuQingHuiGuMenuBar::Create(Value data) {
    Ref<List<Value>> entry = data.As<List<Value>>();
    charpterId = entry->At(0).Convert<int>();
    func = entry->At(1).Convert<Callback<void(Value)>>();
    txtTitle->SetText(LanguageTool::GetMapName(charpterId));
    txtCharpter->SetText(Number::ToText(charpterId) + ".");
}

void JuQingHuiGuMenuBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    func(charpterId);
    Panels().Destroy(PANEL_ID::JuQingHuiGuMenuPanel);
}

void JuQingHuiGuMenuPanel::Create(Callback<void(Value)> cb, int maxCharpter) {
    this->cb = cb;
    this->maxCharpter = maxCharpter;
    ShowMenu();
}

void JuQingHuiGuMenuPanel::ShowMenu() {
    scroller->Remove();
    int last = 0;
    for (const Ref<StaticMiaoShuVo>& section : *Tables().staticMiaoShuPool->datapool) {
        if (section->charpterId <= last || section->charpterId > maxCharpter) continue;
        last = section->charpterId;
        scroller->AddChild("UI/JuQingPanel/JuQingHuiGuPanel/JuQingHuiGuMenuBar",
                           New<List<Value>>(std::initializer_list<Value>{last, cb}));
    }
    scroller->Init();
}
