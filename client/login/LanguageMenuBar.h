#pragma once

#include "client/ui/lists/SelfScrollBar.h"

class StaticLanguageVo;

/// One language. Choosing it counts from the next start of the game on.
class TEMPLATE("UI/SetPanel/LanguageMenuBar") LanguageMenuBar : public SelfScrollBar {
public:
    CHILD Ref<Label> txtLanguage;
    CHILD Ref<Node> chosen;  // marks the one that the next start takes
    Ref<StaticLanguageVo> languageVo;
    bool ifChange = false;

    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
    void OnFrame() override;

private:
    void OnConfirm(Value);
    void TellRestart(Value);
};
