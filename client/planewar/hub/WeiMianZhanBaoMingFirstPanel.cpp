/*
 * Types out a faction's greeting over two labels and opens the next panel when it is removed.
 * `ShowView` picks the labels, keeps their texts and blanks them; `OnFrame` then writes them back
 * one character at a time, with `nowIndex` counting through both lines.
 */
#include "client/planewar/hub/WeiMianZhanBaoMingFirstPanel.h"

#include "client/planewar/PlaneWar.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
constexpr float SecondsPerCharacter = 1.5f;
}

void WeiMianZhanBaoMingFirstPanel::OnStart() { ShowView({}); }

void WeiMianZhanBaoMingFirstPanel::ShowView(Value) {
    bool tianQi = PlaneWar::IsTianQi();
    objTianQi->Active(tianQi);
    objFeiLun->Active(!tianQi);
    txtWord1 = tianQi ? txtTianQi1 : txtFeiLun1;
    txtWord2 = tianQi ? txtTianQi2 : txtFeiLun2;
    // The text must be read before the label is blanked below, and a text already held is not
    // overwritten by a blank label.
    if (originStr1.empty()) originStr1 = txtWord1->GetText();
    if (originStr2.empty()) originStr2 = txtWord2->GetText();
    txtWord1->SetText("");
    txtWord2->SetText("");
    Make(std::string("Effects/WeiMianZhan/C_BaoMianCanZhan/") + (tianQi ? "Tian_Qi" : "Fei_Lun"), GetNode());
}

void WeiMianZhanBaoMingFirstPanel::OnFrame() {
    float now = Clock::Time();
    if (now - lastTime <= SecondsPerCharacter) return;
    // With a first line of 10 characters, index 10 completes it and index 11 gives the first
    // character of the second. Past both lines neither label is touched.
    int inSecondLine = nowIndex - Text::Length(originStr1);
    if (inSecondLine <= 0) txtWord1->SetText(Text::Sub(originStr1, 0, nowIndex));
    else if (inSecondLine <= Text::Length(originStr2)) txtWord2->SetText(Text::Sub(originStr2, 0, inSecondLine));
    ++nowIndex;
    lastTime = now;
}

/// The panel also closes with its scene, and then there is no manager.
void WeiMianZhanBaoMingFirstPanel::Remove() {
    if (UIManager::instance) Panels().Create(PANEL_ID::WeiMianZhanBaoMingPanel);
}
