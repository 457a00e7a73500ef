/*
 * Shows one language of the list and asks before choosing it. One that is already on the device is
 * chosen at once, followed by a notice; for another the download panel opens and does the choosing
 * itself when it is done.
 */
#include "client/login/LanguageMenuBar.h"

#include "client/config/StaticLanguagePool.h"
#include "client/core/DeviceLanguages.h"
#include "client/core/TimeLine.h"
#include "client/login/LanguageDownloadPanel.h"
#include "client/prelude.h"

void LanguageMenuBar::Create(Value data) {
    languageVo = data.Get<Ref<StaticLanguageVo>>();
    txtLanguage->SetText(languageVo->languageName);
}

void LanguageMenuBar::OnFrame() {
    // Checked each frame, so the mark also moves when another bar or the download panel changes
    // the choice.
    if (languageVo) chosen->Active(DeviceLanguages::IsChosen(languageVo->id));
}

void LanguageMenuBar::BtnClick(Ref<Node> clicked) {
    SelfScrollBar::BtnClick(clicked);
    Confirm(Tr("dijiupi0002", languageVo->languageName), Bind(this, &LanguageMenuBar::OnConfirm));
}

void LanguageMenuBar::OnConfirm(Value) {
    if (DeviceLanguages::Has(languageVo->id)) {
        ifChange = true;
        DeviceLanguages::Choose(languageVo->id);
        // The question that was just answered must be gone first.
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &LanguageMenuBar::TellRestart), 0.3f, {}, GetNode());
    } else if (auto panel = Panels().Open<LanguageDownloadPanel>()) {
        panel->Create(languageVo);
    }
}

void LanguageMenuBar::TellRestart(Value) { Confirm(Tr("dijiupi0003"), nullptr); }
